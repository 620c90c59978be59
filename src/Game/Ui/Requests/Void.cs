namespace Game.Ui.Requests;

/// <summary>The data of views and events that carry none.</summary>
public sealed class Void;
