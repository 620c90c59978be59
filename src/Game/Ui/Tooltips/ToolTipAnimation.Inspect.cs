namespace Game.Ui.Tooltips;

public partial class ToolTipAnimation : IDUVO
{
    void IDUVO.Inspect()
    {
        var text = _label.Text;
        if ("Tool Tip".DuvoLabel(90).Edit(ref text).Nl()) Text = text;
        if ("Can Click".DuvoLabel().Click()) CanClick = true;
        if ("!Can Click".DuvoLabel().Click()) CanClick = false;
        if ("Show".DuvoLabel().Click().Nl()) Play(canPlayAgain: false);
    }
}
