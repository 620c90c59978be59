namespace Game.Ui.Widgets;

/// <summary>An empty cell that keeps room in a list until it is hidden.</summary>
public sealed class ScrollerHide : InnerView<Void>;
