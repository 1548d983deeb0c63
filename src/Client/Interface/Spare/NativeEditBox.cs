namespace Quorzel;

/// <summary>The field that messages are typed into, as conversations know it.</summary>
public sealed class NativeEditBox : Component
{
    public required TextField Field { get; init; }

    public string text
    {
        get => Field.Text;
        set => Field.Text = value;
    }

    /// <summary>The return key was pressed.</summary>
    public event Action<string>? OnSubmit;
    public event Action? OnGotFocus;

    /// <summary>Another place was pressed while the player typed.</summary>
    public event Action? OnTapOutside;

    bool wasFocused;

    public void ActivateInputField() => Field.Focus();

    public void HideFocusKeyboard()
    {
        Field.Unfocus();
        wasFocused = false;
    }

    protected override void WhenCreated() => Field.Submitted.AddListener(written => Guard.Raise(OnSubmit, written));

    protected override void LateStep()
    {
        if (Field.IsFocused == wasFocused)
            return;
        wasFocused = Field.IsFocused;
        Guard.Raise(wasFocused ? OnGotFocus : OnTapOutside);
    }
}

/// <summary>The part of the screen that a keyboard covers: none on a desktop, unless somebody reports one.</summary>
public static class NativeEditBoxGlobalListener
{
    static readonly PerRun<Run> run = new(() => new());

    public static SkiaSharp.SKRect KeyboardArea => run.Value.Keyboard;

    public static Signal<SkiaSharp.SKRect> OnKeyboardChange => run.Value.Changed;

    sealed class Run
    {
        public SkiaSharp.SKRect Keyboard { get; set; }
        public Signal<SkiaSharp.SKRect> Changed { get; } = new();
    }
}
