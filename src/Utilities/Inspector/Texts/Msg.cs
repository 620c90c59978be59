/*
 * Identifies the inspector's own texts, which GetText and GetDescription look up, for instance for
 * the buttons of a popup.
 */
namespace Tarnwick.Inspect;

/// <summary>The inspector's own texts.</summary>
public enum Msg
{
    /// <summary>
    /// Values are implicit, so a name inserted here renumbers those after it.
    /// </summary>
    Texture2D, RenderTexture, EditDelayed_HitEnter, InspectElement, HighlightElement, RemoveFromCollection, AddNewCollectionElement,
    AddEmptyCollectionElement, ReturnToCollection, MakeElementNull, NameNewBeforeInstancing_1p, New, ToolTip, ClickYesToConfirm, Yes, No,
    Exit, AreYouSure, ClickToInspect, FinishMovingCollectionElements, MoveCollectionElements, TryDuplicateSelected, TryCopyReferences,
    Init, List, Collection, Array, Dictionary,
}
