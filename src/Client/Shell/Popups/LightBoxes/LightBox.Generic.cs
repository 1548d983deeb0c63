/*
 * Opens the generic light box and fills its parts by name. Each public form gives ShowGeneric an
 * action, which is run only when InitLB returns a box. Write sets a text and Bind also attaches a
 * click, while obj remembers the box for calls that open none.
 */
namespace Quorzel;

public static partial class LightBox
{
    const string Generic = "GenericLightBox";

    static readonly PerRun<SceneObject?> obj = new(() => null);

    public static void ShowMessage(string Message) => ShowGenericLightBox(Message);

    /// <summary>One that is open already stays as it is. This holds for all forms.</summary>
    public static SceneObject? ShowGenericLightBox(string Message) => ShowGeneric(lightBox => Write(lightBox, "Message", Message));

    public static SceneObject? ShowGenericLightBox(string Title, string Message) =>
        ShowGeneric(lightBox =>
        {
            Write(lightBox, "Message", Message);
            Write(lightBox, "HeaderTitle", Title);
        });

    public static SceneObject? ShowGenericLightBox(string Title, string Message, string CallbackMsg, GenericFunction Callback) =>
        ShowGeneric(lightBox =>
        {
            Write(lightBox, "Message", Message);
            Write(lightBox, "HeaderTitle", Title);
            Bind(lightBox, "CallBack1", CallbackMsg, Callback);
        });

    public static SceneObject? ShowGenericLightBox(
        string Title,
        string Message,
        string CallbackMsg1,
        string CallbackMsg2,
        GenericFunction Callback1,
        GenericFunction Callback2
    ) =>
        ShowGeneric(lightBox =>
        {
            Write(lightBox, "Message", Message);
            Write(lightBox, "HeaderTitle", Title);
            Bind(lightBox, "CallBack1", CallbackMsg1, Callback1);
            Bind(lightBox, "CallBack2", CallbackMsg2, Callback2);
        });

    static SceneObject? ShowGeneric(Action<SceneObject> fill)
    {
        if (InitLB(Generic) is { } opened)
        {
            obj.Value = opened;
            fill(opened);
        }
        // If InitLB opened nothing, this is the box remembered from an earlier call, or null if
        // there is none.
        return obj.Value.OrNull();
    }

    /// <summary>Shows the named part with a text; without one it is hidden.</summary>
    static void Write(SceneObject lightBox, string part, string text)
    {
        // A part that cannot be found is passed over without an error.
        if (lightBox.FindDeepChild(part) is not { } found)
            return;
        // Inactive objects are included because the title and the buttons are still hidden when
        // their texts are written.
        if (found.GetInChildren<TextLabel>(includeInactive: true) is { } label)
            label.Text = text;
        // An empty title leaves just the message visible. Only the empty string hides a part; null
        // does not.
        found.SetActive(text != "");
    }

    /// <summary>The button closes nothing by itself.</summary>
    static void Bind(SceneObject lightBox, string part, string text, GenericFunction callback)
    {
        Write(lightBox, part, text);
        lightBox.FindDeepChild("Buttons")?.SetActive(true);
        // Listeners add up, so binding the same button twice would run both callbacks. Each form
        // binds a button once for each box opened.
        lightBox.FindDeepChild(part)?.GetOrAdd<Button>().Clicked.AddListener(new(callback));
    }
}
