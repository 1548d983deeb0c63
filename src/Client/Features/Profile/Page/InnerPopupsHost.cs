using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>The part of the wide page in which popups open. The page's close button then closes them first.</summary>
sealed class InnerPopupsHost : Component
{
    public required SceneObject Container { get; init; }
    public required SceneObject Veil { get; init; }
    public required GenericButton DismissButton { get; init; }
    public required GenericButton CloseButton { get; init; }

    /// <summary>One of them has closed.</summary>
    public Action? Closed { get; set; }

    public InnerPopups Popups { get; private set; } = new();

    protected override void WhenCreated() =>
        Popups = new()
        {
            Parent = Container.Transform,
            Previews = Container.Transform,
            Shown = _ => Show(true),
            Closed = WhenClosed,
        };

    protected override void WhenStarted() => DismissButton.Clicked.AddListener(Dismiss);

    void WhenClosed()
    {
        if (this == null)
            return;
        Show(false);
        Closed?.Invoke();
    }

    void Show(bool isOpen)
    {
        Veil.SetActive(isOpen);
        DismissButton.Object.SetActive(isOpen);
        CloseButton.Object.SetActive(!isOpen);
    }

    void Dismiss()
    {
        if (Popups.Back is { } back)
            back();
        else if (Container.Children.LastOrDefault() is { } top && PopupsScheduler.GetPopupAround(top) is { } popup)
            PopupsScheduler.Dismiss(popup.ID);
    }
}
