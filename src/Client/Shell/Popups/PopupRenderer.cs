namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Base of contents with typed parameters.</summary>
public abstract class PopupRenderer<T> : Component, IPopupRenderer
    where T : class, new()
{
    public virtual bool CanDismissPopup(bool fromBackButton) => true;

    public virtual void OnPopupLoaded(T parameters) { }

    public virtual void OnPopupDismissed() { }

    /// <summary>Loads the content if every property of <typeparamref name="T"/> is given.</summary>
    public void Load(PopupParams raw)
    {
        if (raw.TryRead<T>(out var parameters))
            OnPopupLoaded(parameters);
    }
}
