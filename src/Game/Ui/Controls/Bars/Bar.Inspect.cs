namespace Game.Ui.Controls.Bars;

public partial class Bar : IDUVO
{
    public virtual void Inspect()
    {
        var share = Share;
        if ("Fill Amount".DuvoLabel(90).Edit_01(ref share).Nl()) Share = share;
    }
}
