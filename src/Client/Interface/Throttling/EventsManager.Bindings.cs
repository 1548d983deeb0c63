namespace Quorzel;

public static partial class EventsManager
{
    /// <summary>Removes the listeners that were added at run time.</summary>
    public static void Init(Button button) => button.Clicked.RemoveAll();

    /// <summary>Takes the place of the button's earlier binding; the button rests for as long after each click.</summary>
    public static void Throttle(Button button, GenericFunction? callback, int milliseconds) => ThrottleAction(button, callback is null ? null : new Action(callback), milliseconds);

    public static void ThrottleAction(Button button, Action? action, int milliseconds)
    {
        NotYet.Say("Throttling buttons");
        Init(button);
        if (action is not null)
            button.Clicked.AddListener(action);
    }
}
