using System.Collections;

namespace Game.Ui.Views;

/// <summary>The simplest view of one item: it is drawn when it is filled, and needs no context.</summary>
public class InnerView<T> : GameBehaviour
{
    /// <summary>Ends the bindings of the previous item; an override calls this first.</summary>
    public virtual void Fill(T data)
    {
        Initialize();
        ClearCollectors();
    }

    public virtual IEnumerator FillAsync(T data)
    {
        Initialize();
        yield return Appear();
    }

    public virtual IEnumerator Appear()
    {
        Active = true;
        yield break;
    }

    public virtual void Hide() => Active = false;
}
