namespace Game.Ui.Widgets;

/// <summary>An empty cell that takes up space in a list until it is hidden.</summary>
public sealed class ScrollerHide : InnerView<Void>;
