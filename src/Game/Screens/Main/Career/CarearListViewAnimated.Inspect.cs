namespace Game.Screens.Main.Career;

public sealed partial class CarearListViewAnimated
{
    private int _debugTargetElement = -1;

    public override void Inspect()
    {
        var isChanged = Count > 0 && "Scroll".DuvoLabel(90).Edit(ref _debugTargetElement, 0, Count - 1).Nl();
        if (isChanged && this[_debugTargetElement] is { } target) ScrollTo(target);
        if (this[_debugTargetElement] is { } cell) cell.Name.DuvoLabel().Nl();
        _scrollAnimator.Nested_Inspect().Nl();
        _lerpData.Nested_Inspect().Nl();
        (_animationDone ? "FINISHED LERP" : "ANIMATING....").DuvoLabel().Nl();
    }
}
