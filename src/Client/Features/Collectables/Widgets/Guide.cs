using System.Numerics;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Collectables;

/// <summary>Has the mascot explain a part of the screen, which is lifted out of the dark meanwhile.</summary>
static class Guide
{
    /// <summary>How far the middle of his words is from what he points at.</summary>
    const float ToWords = 380,
        Lowest = 420;

    /// <summary>How near they come to the upper edge of the screen, so that all of him is seen.</summary>
    const float FromTop = 145;

    /// <param name="text">A term, like the title.</param>
    /// <param name="isClosedAnywhere">Otherwise the player has to press what is shown.</param>
    /// <param name="dismissed">Called once all is dark and low again.</param>
    public static void PointAt(
        SceneObject target,
        string text,
        string title = "",
        bool isClosedAnywhere = false,
        bool canBePressed = true,
        Action? dismissed = null,
        bool waits = false
    )
    {
        Layouts.UpdateAll();
        Span<Vector3> corners = stackalloc Vector3[4];
        target.Transform.GetWorldCorners(corners);
        var unit = Math.Abs(target.Transform.LossyScale.Y);
        var (low, high, middle) = (
            Math.Min(corners[0].Y, corners[2].Y),
            Math.Max(corners[0].Y, corners[2].Y),
            (corners[0].X + corners[2].X) / 2
        );
        var isBelow = low / unit - ToWords > Lowest - UprightCanvas.Height / 2;
        var (hand, words) = isBelow
            ? (low, low - ToWords * unit)
            : (high, Math.Min(high + ToWords * unit, (UprightCanvas.Height / 2 - FromTop) * unit));
        var place = new Vector2(middle, hand) - new Vector2(target.Transform.Position.X, target.Transform.Position.Y);
        CollectablesPopupsHelper.RenderKelvoOnBoardingPopup(
            target.Transform,
            text,
            isBelow ? OnBoardingPopup.KelvoOrientation.Center : OnBoardingPopup.KelvoOrientation.InverseRight,
            closeable: isClosedAnywhere,
            withBackground: true,
            toolTipPosition: new Vector2(0, words) - place,
            offset: place,
            title: title,
            enqueue: waits,
            showAction: () => CollectablesHelper.HighlightOnBoarding(target, canBePressed),
            dismissAction: () =>
            {
                CollectablesHelper.DisableOnBoardingHighlight(target);
                dismissed?.Invoke();
            }
        );
    }

    /// <summary>Says something about a thing that is on display alone. A press anywhere ends it.</summary>
    /// <param name="foot">Where the finger touches it: so much of its height below the middle.</param>
    public static void Tell(SceneObject target, string text, string title, Action? dismissed = null, float foot = 0.49f)
    {
        var unit = Math.Abs(PopupsScheduler.LBCanvas.LossyScale.Y);
        var finger = new Vector2(0, -unit * target.Transform.Rect.Height * foot);
        var words = new Vector2(0, (Lowest / 2 - UprightCanvas.Height / 2) * unit);
        CollectablesPopupsHelper.RenderKelvoOnBoardingPopup(
            target.Transform,
            text,
            OnBoardingPopup.KelvoOrientation.Center,
            closeable: true,
            toolTipPosition: words - finger,
            offset: finger,
            title: title,
            dismissAction: dismissed
        );
    }
}
