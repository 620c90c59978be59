namespace Game.Ui.Requests;

/// <summary>What a window is filled with.</summary>
public class ViewData
{
    /// <summary>The window covers the screen, so the windows below it are switched off.</summary>
    public virtual bool IsFullScreenView { get; set; }

    public virtual bool AffectedByDelayToken { get; set; }

    /// <summary>The player opened the window, not the game.</summary>
    public virtual bool InitiatedByPlayerInput { get; set; }

    /// <summary>The blurred picture behind the windows is taken anew even where it would be reused.</summary>
    public virtual bool ForceUpdateBackground { get; set; }
}

/// <summary>Window data that names the window it opens.</summary>
public abstract class ViewShowRequest : ViewData
{
    public abstract ViewType ViewType { get; }
}

/// <summary>The request of a window that waits its turn in the popup queue.</summary>
public abstract class PopUpViewShowRequest : ViewShowRequest
{
    public override bool AffectedByDelayToken { get; set; } = true;

    /// <summary>Whether another request for the same window asks for the same thing, so that one showing answers both.</summary>
    public virtual bool Repeats(ViewData other) => other == this;
}
