namespace Quorzel;

/// <summary>The button of nearly every screen. It shrinks while pressed, and rests for a moment after each click.</summary>
public partial class QuorzelGenericButton : Component
{
    public Button? btn;
    public Image? img;

    public virtual bool interactable
    {
        get => FindButton().Interactable;
        set => FindButton().Interactable = value;
    }

    /// <summary>Takes the place of the listeners added at run time.</summary>
    public void OnClick(EventsManager.GenericFunction callback, bool withThrottle = true, int throttleDuration = 500) =>
        EventsManager.Throttle(FindButton(), callback, withThrottle ? throttleDuration : 0);

    public void OnClickAction(Action callback, bool withThrottle = true, int throttleDuration = 500) =>
        EventsManager.ThrottleAction(FindButton(), callback, withThrottle ? throttleDuration : 0);

    public void OnClickWithNoThrottle(Action action)
    {
        RemoveAllOnClickListeners();
        FindButton().Clicked.AddListener(action);
    }

    public void RemoveAllOnClickListeners() => FindButton().Clicked.RemoveAll();

    /// <summary>None gives the button its own picture back.</summary>
    public void ChangeButtonColor(Sprite? sprite = null) => NotYet.Say("Changing a button's picture");

    Button FindButton() => btn.OrNull() ?? (btn = Object.GetOrAdd<Button>());
}
