namespace Game.Ui.Controls.Frames;

/// <summary>What a window or a popup stands in.</summary>
public interface IFrame
{
    SquareButton CloseButton { get; }
}
