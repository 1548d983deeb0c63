using SkiaSharp;

namespace Quorzel.Engine;

public enum ControlState
{
    Normal,
    Hover,
    Pressed,
    Disabled,
}

/// <summary>A component beside a control that shows its state in more than the picture's tint.</summary>
public interface IControlLook
{
    void Show(ControlState state);
}

/// <summary>What a control's picture is multiplied with in each state; above 1 it gets lighter.</summary>
public sealed record Tints
{
    /// <summary>For what only catches presses: it looks the same in every state.</summary>
    public static readonly Tints None = new()
    {
        Hover = new(1, 1, 1),
        Pressed = new(1, 1, 1),
        Disabled = new(1, 1, 1),
    };

    public SKColorF Normal { get; init; } = new(1, 1, 1);
    public SKColorF Hover { get; init; } = new(1.06f, 1.06f, 1.06f);
    public SKColorF Pressed { get; init; } = new(0.9f, 0.9f, 0.9f);
    public SKColorF Disabled { get; init; } = new(1, 1, 1, 0.4f);

    internal SKColorF For(ControlState state) =>
        state switch
        {
            ControlState.Hover => Hover,
            ControlState.Pressed => Pressed,
            ControlState.Disabled => Disabled,
            _ => Normal,
        };
}
