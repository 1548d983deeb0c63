namespace Quorzel;

public static partial class EventsManager
{
    /// <summary>Removes the listeners that were added at run time.</summary>
    public static void Init(Button button) => button.Clicked.RemoveAll();

    /// <summary>Takes the place of the button's earlier binding, and enables the button; it rests for as long after each click.</summary>
    public static void Throttle(Button button, GenericFunction? callback, int milliseconds) =>
        ThrottleAction(button, callback is null ? null : new Action(callback), milliseconds);

    public static void ThrottleAction(Button button, Action? action, int milliseconds)
    {
        Init(button);
        button.Interactable = true;
        button.IsResting = false;
        button.Clicked.AddListener(new RestingClick(button, action, milliseconds / 1000.0).Take);
    }

    /// <summary>Drops the clicks that follow within the time. Earlier bindings stay.</summary>
    public static void Throttle(PointerClickTrigger trigger, Action action, int milliseconds)
    {
        var isClosed = false;
        trigger.Clicked.AddListener(() =>
        {
            if (isClosed)
                return;
            isClosed = true;
            trigger.CallLater(() => isClosed = false, milliseconds / 1000.0);
            action();
        });
    }

    /// <summary>Calls back when the text has not changed for that long; the first time even if nothing was typed.</summary>
    public static void Debounce(TextField field, GenericFunction callback, int milliseconds) =>
        Debounce(field, field.ValueChanged, field.Text, _ => callback(), milliseconds);

    /// <inheritdoc cref="Debounce(TextField, GenericFunction, int)"/>
    public static void DebounceSlider(Slider slider, Action<float> callback, int milliseconds) =>
        Debounce(slider, slider.ValueChanged, slider.Value, callback, milliseconds);

    static void Debounce<T>(Component owner, UiEvent<T> changes, T value, Action<T> callback, int milliseconds)
    {
        var deliver = () => callback(value);
        Wait(value);
        changes.AddListener(Wait);

        void Wait(T latest)
        {
            value = latest;
            owner.CancelCalls(deliver);
            owner.CallLater(deliver, milliseconds / 1000.0);
        }
    }

    /// <summary>One binding of a button: each click that counts is followed by a rest.</summary>
    sealed class RestingClick(Button button, Action? action, double seconds)
    {
        bool isResting;

        public void Take()
        {
            if (isResting)
                return;
            isResting = true;
            if (action is not null)
                Guard.Run(action);
            if (button == null)
                return;
            button.IsResting = true;
            button.Interactable = false;
            button.CallLater(Wake, seconds);
        }

        void Wake()
        {
            isResting = false;
            button.IsResting = false;
            button.Interactable = true;
        }
    }
}
