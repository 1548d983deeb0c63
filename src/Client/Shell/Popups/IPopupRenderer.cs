namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>The content of a popup.</summary>
public interface IPopupRenderer
{
    /// <summary>False keeps the popup open.</summary>
    bool CanDismissPopup(bool fromBackButton);

    void Load(PopupParams raw);

    void OnPopupDismissed();
}

/// <summary>Base of contents that look their parameters up by name.</summary>
public abstract class GenericPopupRenderer : Component, IPopupRenderer
{
    public virtual bool CanDismissPopup(bool fromBackButton) => true;

    public virtual void Load(PopupParams raw) { }

    public virtual void OnPopupDismissed() { }
}
