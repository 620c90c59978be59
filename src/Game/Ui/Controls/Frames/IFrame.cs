namespace Game.Ui.Controls.Frames;

/// <summary>The frame around the content of a window or a popup.</summary>
public interface IFrame
{
    SquareButton CloseButton { get; }
}
