namespace Game.Ui.Requests;

/// <summary>The data that a window is opened with.</summary>
public class ViewData
{
    /// <summary>The window covers the screen, so the windows below it are deactivated.</summary>
    public virtual bool IsFullScreenView { get; set; }

    public virtual bool AffectedByDelayToken { get; set; }

    /// <summary>The player opened the window, not the game.</summary>
    public virtual bool InitiatedByPlayerInput { get; set; }

    /// <summary>Takes a new blurred picture for the window's background, even where the previous one could be reused.</summary>
    public virtual bool ForceUpdateBackground { get; set; }
}

/// <summary>Window data that names the window it opens.</summary>
public abstract class ViewShowRequest : ViewData
{
    public abstract ViewType ViewType { get; }
}

/// <summary>A request for a window that waits in the popup queue.</summary>
public abstract class PopUpViewShowRequest : ViewShowRequest
{
    public override bool AffectedByDelayToken { get; set; } = true;

    /// <summary>Whether another request for the same window is equivalent to this one, so that the window is shown only once.</summary>
    public virtual bool Repeats(ViewData other) => other == this;
}
