namespace Game.Ui.Scrolling;

/// <summary>Scrolls to a row or column of cells of equal size, arranged by a grid, column or row.</summary>
public sealed partial class ScrollRectAnimationForGridLayout : ScrollRectangleAnimation
{
    public ScrollRectAnimationForGridLayout() => ScrollMode = AnimationSpeedMode.LerpFprDuration;

    /// <summary>-1 for none.</summary>
    public int TargetScrollRowOrColumn { get; set; } = -1;

    /// <summary>The duration in seconds, for the mode <see cref="AnimationSpeedMode.LerpFprDuration"/>.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>The number of rows or columns that stay visible between the edge and the target.</summary>
    public int CellsBeforeTarget { get; init; }

    /// <summary>The layout of the cells: that of the scroll view's content, unless another one is set.</summary>
    public LayoutGroup? Cells { get => field ?? ScrollRect?.Content?.Get<LayoutGroup>(); set; }

    public override bool IsSetUp => base.IsSetUp && Cells is not null;

    /// <summary>The size of a cell and the gap after it, along the scrolling axis.</summary>
    public float CellSize
    {
        get
        {
            if (Cells?.GameObject.Children.FirstOrDefault(static cell => cell.Active) is not { } first) return 0;
            first.LayOutNow();
            return (IsVertical ? first.Height : first.Width) + Cells switch
            {
                Grid grid => IsVertical ? grid.RowGap ?? grid.Gap : grid.Gap,
                Line line => line.Gap,
                _ => 0,
            };
        }
    }

    protected override float TargetOffsetInternal
    {
        get => CellSize * Math.Max(TargetScrollRowOrColumn - CellsBeforeTarget, 0);
        set => TargetScrollRowOrColumn = (int)MathF.Floor(value / MathF.Max(CellSize, 1)) + CellsBeforeTarget;
    }

    public void JumpToElement(int index)
    {
        TargetScrollRowOrColumn = index;
        Offset = TargetOffset;
        Animating = true;
    }

    public void ScrollToElement(int index)
    {
        TargetScrollRowOrColumn = index;
        if (ScrollMode == AnimationSpeedMode.LerpFprDuration && Duration <= 0) Offset = TargetOffset;
        else if (ScrollMode == AnimationSpeedMode.LerpFprDuration) Speed = MathF.Abs(TargetOffset - Offset) / Duration;
        Animating = true;
    }

    public void ScrollToElementForDuration(int index, float duration)
    {
        ScrollMode = AnimationSpeedMode.LerpFprDuration;
        Duration = duration;
        ScrollToElement(index);
    }

    public void ScrollToElementBySpeed(int index, float speed)
    {
        ScrollMode = AnimationSpeedMode.DistancePerSecond;
        Speed = speed;
        ScrollToElement(index);
    }

    public void ScrollToElementFastToSlow(int index, float portionPerSecond)
    {
        ScrollMode = AnimationSpeedMode.PortionPerSecond;
        Speed = portionPerSecond;
        ScrollToElement(index);
    }

    protected override void OnEnabled()
    {
        if (TargetScrollRowOrColumn == -1) Animating = false;
    }
}
