using System.Globalization;
using Quorzel.Interface;
using Quorzel.Skia;
using SkiaSharp;

namespace Quorzel;

/// <summary>One tab of the bar.</summary>
public sealed class NavBarTab : Component
{
    const string LockedOff = "Transition_Off_Locked";
    const float IdleHeight = 40,
        RaisedHeight = 88;

    public required string Screen { get; init; }
    public required string Sound { get; init; }
    public required LottieAnimation Icon { get; init; }
    public required TextLabel Label { get; init; }
    public required TextLabel Count { get; init; }

    public void SwitchOn(bool isLocked)
    {
        Play(isLocked ? "Transition_On_Locked" : "Transition_On");
        Icon.Transform.LocalMoveYTo(RaisedHeight, 0.1);
        Fade(Theme.Ivory, 1, 0.35);
    }

    public void SwitchOff(bool isLocked)
    {
        Play(isLocked ? LockedOff : "Transition_Off");
        Icon.Transform.LocalMoveYTo(IdleHeight, 0.1);
        Fade(SKColors.White, Theme.IdleTab.Alpha / 255f, 0.2);
    }

    /// <summary>Shows that the player has to reach a level first.</summary>
    public void Lock()
    {
        if (Icon.stateName != LockedOff)
            Play(LockedOff);
    }

    /// <summary>Hides the mark for 0.</summary>
    public void ShowCount(int count)
    {
        Count.Text = count > 0 ? count.ToString(CultureInfo.InvariantCulture) : "";
        Count.Object.Parent?.SetActive(count > 0);
    }

    /// <summary>Ends a longer fade that is still on its way, and would have the last word.</summary>
    void Fade(SKColor color, float alpha, double seconds)
    {
        Tweens.Kill(Label);
        Label.Color = color.WithAlpha(Label.Color.Alpha);
        Label.FadeTo(alpha, seconds);
    }

    void Play(string state)
    {
        // For one that is still to be loaded.
        Icon.stateName = state;
        Icon.SetState(state);
        Icon.PlayAnimation();
    }
}
