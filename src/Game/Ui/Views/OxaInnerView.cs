namespace Game.Ui.Views;

/// <summary>A part of a window that is filled with the window's context.</summary>
public abstract class OxaInnerViewBase : FilledView
{
    private readonly LoopLock _recursionLock = new();

    /// <summary>The context of the latest fill.</summary>
    protected ViewContext ViewContexCurrent { get; private set; } = new(null);

    private protected void FillOnce(ViewContext context, Action fillSelf, Func<bool>? gate)
    {
        if (!_recursionLock.Unlocked)
        {
            Log.Error($"Recursive FillInternal in {GetType().Name}. Remove base.Fill();");
            return;
        }

        using var filling = _recursionLock.Lock();
        ViewContexCurrent = context;
        ClearCollectors();
        FillTree(context, fillSelf, gate);
    }
}

/// <summary>A part that gets its data from services. It redraws only while its window is on top.</summary>
public abstract class OxaInnerView : OxaInnerViewBase
{
    public void Fill(ViewContext context) => FillOnce(context, () => FillInternal(context), gate: () => context.IsOnTop);

    protected abstract void FillInternal(ViewContext context);
}

/// <summary>A part that shows one item, which its owner passes to it. It also redraws while its window is covered.</summary>
public abstract class InnerViewGeneric<T> : OxaInnerViewBase
{
    public void Fill(T data, ViewContext context) => FillOnce(context, () => FillInternal(data, context), gate: null);

    protected abstract void FillInternal(T data, ViewContext context);
}
