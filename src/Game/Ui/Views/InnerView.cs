using System.Collections;

namespace Game.Ui.Views;

/// <summary>The simplest view of one item: it is only drawn when it is filled, and needs no <see cref="ViewContext"/>.</summary>
public class InnerView<T> : GameBehaviour
{
    /// <summary>Removes the bindings of the previous item. An override calls the base method first.</summary>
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
