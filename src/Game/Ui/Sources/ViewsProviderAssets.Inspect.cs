namespace Game.Ui.Sources;

internal sealed partial class ViewsProviderAssets : IDUVO
{
    void IDUVO.Inspect()
    {
        "In Assets".DuvoLabel().Nl();
        foreach (var template in Templates) $"{template.Type}{(template.CacheMe ? ", Cache" : "")}".DuvoLabel().Nl();
    }
}
