using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A popup of the table itself: in the middle of its cloth, so narrow that hand and seats stay visible, and without a close button.</summary>
static class TablePopup
{
    const float WideScale = 0.75f;

    /// <summary>It leaves the names at both sides of a short table free.</summary>
    public static float Width => IsTight ? 536 : Theme.TablePopupWidth;

    /// <summary>From the edge of a question to what lies in it.</summary>
    public static float Inside => IsTight ? 20 : Theme.Space.Inside;

    public static float Gap => IsTight ? Theme.Space.BetweenTargets : Theme.Space.BetweenBlocks;

    /// <summary>The width of what lies in a question.</summary>
    public static float Room => Width - 2 * Inside;

    public static bool IsTight => TableLayout.Current.IsShort;

    /// <summary>Makes a high popup smaller where the table lies wide. It must open without an animation of its size.</summary>
    public static void FitToTable(Transform popup)
    {
        if (LocalConsts.landscapeScenes.Contains(OurSceneManager.GetActiveScene()))
            popup.LocalScale = new(WideScale);
    }

    public static PopupPanel Panel(string name)
    {
        var panel = new PopupPanel(name, icon: null, Width) { Transform = { AnchoredPosition = TableLayout.Current.Cloth.Middle } };
        panel.Corner.ActiveSelf = false;
        if (IsTight)
        {
            (panel.Group.Padding, panel.Group.Spacing) = (new(Theme.Space.BetweenBlocks), Gap);
            panel.Components.Add(new BelowFarName());
        }
        return panel;
    }

    public static SceneObject Title(string term) => PopupPanel.Line("Title", term, Theme.Headline2, Theme.BrassLight);

    public static SceneObject Text(string term) => PopupPanel.Line("Message", term, Theme.Body1, Theme.Ivory);
}

/// <summary>Moves a popup that is high down until the name of who sits opposite, and what he bids, can be read.</summary>
sealed class BelowFarName : Component
{
    const float PlateBelowPicture = 70, AboveHand = 8, AbovePicture = 24;
    /// <summary>Answers of smaller ones would be hard to read and to hit.</summary>
    const float MostShrunk = 0.75f;

    /// <summary>
    /// One that would reach into the player's cards becomes smaller as a whole, and so does one that can leave his picture
    /// free, too.
    /// </summary>
    public bool LeavesHandFree { get; set; }

    protected override void WhenResized()
    {
        if (TableLayout.Current.Seats.FirstOrDefault(static seat => seat is { Side: TableSide.Far, ShowsName: true, HasPlateBeside: false }) is not { } far)
            return;
        var (top, height) = (far.Middle.Y - far.Radius - PlateBelowPicture, Transform.Size.Y);
        if (LeavesHandFree && height > 0)
        {
            var (own, hand) = (TableLayout.Current.Seats[0], TableLayout.Current.Hand.Top);
            var abovePicture = (top - own.Middle.Y - own.Radius - AbovePicture) / height;
            var scale = MathF.Min(1, abovePicture >= MostShrunk ? abovePicture : (top - hand - AboveHand) / height);
            Transform.LocalScale = new(scale);
            height *= scale;
        }
        var highest = top - height / 2;
        if (Transform.AnchoredPosition.Y > highest)
            Transform.AnchoredPosition = Transform.AnchoredPosition with { Y = highest };
    }
}
