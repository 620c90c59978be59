using static Tarnwick.Inspect.duvo;

namespace Game.Data.Localization;

public sealed partial class LocalizeRichLabel : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Label: {GameObject.Get<Label>()?.Text}".DuvoLabel().Nl();
        var key = _text.Key;
        "Key".DuvoLabel(60).EditDelayed(ref key);
        var isChanged = PageIcon.Refresh.Click("Write the text again").Nl();
        isChanged |= "Suffix".DuvoLabel(60).EditDelayed(ref _suffix).Nl();
        if (isChanged || key != _text.Key)
        {
            _text = new LocalizationConst(key);
            Localize();
        }

        if (DuvoEditorOnly.IsEditing && key != "" && "Set GO Name".DuvoLabel("Names the object after its text").Click().Nl())
            GameObject.Name = $"[t] {key[(key.LastIndexOf('.') + 1)..]}{Suffix}";
    }
}
