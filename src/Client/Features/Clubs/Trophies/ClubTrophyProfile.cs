/*
 * Shows one won trophy in a panel at the lower edge, with its points, its date and, for the club's
 * creator, a button to feature it. LoadProfile fills the panel, activates the object and slides it
 * in; CloseProfile slides it out and ends in ForceClose, which also serves for closing at once.
 * Both slides run through Slide, which keeps the running tween in a shared field so that a new
 * movement can stop the old one.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A trophy that the club has won, seen from near. It slides in from below.</summary>
sealed class ClubTrophyProfile : Component
{
    /// <summary>
    /// Hidden, Beyond and Before are heights of the panel's lower edge over that of its parent.
    /// Hidden lies further down than the panel's 420, so nothing of it peeks out.
    /// </summary>
    const float Height = 420,
        PictureSize = 300,
        Hidden = -1194,
        Beyond = 50,
        Before = 20;
    /// <summary>
    /// One half of a slide, so a full one takes 0.5.
    /// </summary>
    const double Step1 = 0.25;

    public required Image avatar { get; init; }
    public required Label trophyName { get; init; }
    public required Label pointsText { get; init; }
    public required Label dateText { get; init; }
    public required SceneObject profile { get; init; }
    public required SceneObject feature { get; init; }

    /// <summary>
    /// The id of this win, not of the trophy in the catalogue; -1 until a profile is loaded.
    /// </summary>
    int trophyId = -1;
    /// <summary>
    /// The part of the slide that runs now: Slide replaces the first part by the second, so Kill
    /// reaches whichever is under way.
    /// </summary>
    Tween? sliding;

    public static SceneObject Build()
    {
        var (picture, name, points, date) = (
            new Image { KeepsProportions = true, TakesRays = false },
            Theme.Headline1.Label(Theme.BrassLight),
            Theme.Title3.Label(Theme.Ivory),
            Theme.Body2.Label(Theme.Mist)
        );
        var (feature, close) = (
            new DesignButton("Feature") { Term = "inclub.trophies.feature", Size = Shared.UI.DesignSystem.Buttons.ButtonSize.Medium },
            new IconButton("CloseTrophy", "close")
        );
        var texts = new Column("Texts", 12, Alignment.MiddleCenter) { ExpandsWidth = true, Grows = true };
        foreach (var label in new[] { name, points, date })
            texts.Children.Add(new Words("Line", label));
        texts.Children.Add(feature);
        var panel = new Row("Profile", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(1, 0),
                Pivot = new(0.5f, 0),
                SizeDelta = new(0, Height),
                AnchoredPosition = new(0, Hidden),
            },
            Padding = new(Theme.Space.Inside),
            Components = { Theme.Popup.Image(Theme.Radius.Popup) },
            Children = { new Artwork("Picture", picture, PictureSize), texts, close },
        };
        var detail = new ClubTrophyProfile
        {
            avatar = picture,
            trophyName = name,
            pointsText = points,
            dateText = date,
            profile = panel,
            feature = feature,
        };
        // Hooked up here because the buttons are made before the component that they call.
        feature.Clicked.Add(detail.SetFeature);
        close.Clicked.Add(detail.CloseProfile);
        // Inactive until LoadProfile. It ignores the layout because it fills the wall's area and
        // would otherwise take a place in its column.
        var made = new SceneObject("TrophyDetail")
        {
            ActiveSelf = false,
            Components =
            {
                detail,
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { panel },
        };
        made.Transform.Fill();
        return made;
    }

    public void LoadProfile(Sprite? sprite, AcquiredTrophy trophy, int trophyAcquiredId)
    {
        trophyId = trophyAcquiredId;
        // Comes from the pressed slot, so nothing is loaded here; it is null if the slot has no
        // picture yet.
        avatar.Sprite = sprite;
        trophyName.Text = RunTimeTextFixer.Fix(trophy.name);
        pointsText.Text = I18n.T("inclub.trophies.for_points", "POINTS", trophy.required_trophy_points.Grouped());
        dateText.Text = trophy.acquired_at.ToString("dd/MM/yyyy", CultureInfo.InvariantCulture);
        // Only the club's creator sees the button, and nobody does without a signed-in user. It is
        // decided at each opening, as the open club may differ.
        feature.SetActive(
            SignedIn.User is { } player && ClubsHelper.IsCreator(UniduxWrapper.State.GetState<ClubsState>().currentGroup, player)
        );
        Object.SetActive(true);
        // Rises to 50, a little too far, and settles at 0. If the panel is already up, it moves
        // from where it stands.
        Slide(Beyond, 0, null);
    }

    /// <summary>
    /// Lifts to 20 first, then drops out of sight, and only then is the object switched off.
    /// </summary>
    public void CloseProfile() => Slide(Before, Hidden, ForceClose);

    /// <summary>
    /// Putting the panel back at Hidden makes the next opening start from below, even when a slide
    /// was cut short.
    /// </summary>
    public void ForceClose()
    {
        sliding?.Kill();
        Object.SetActive(false);
        profile.Transform.AnchoredPosition = new(0, Hidden);
    }

    public void SetFeature()
    {
        if (trophyId != -1)
            ClubSelectFeaturePosition.Show(trophyId);
    }

    void Slide(float first, float then, Action? after)
    {
        // Two tweens on one panel would pull it both ways, as when it is closed while still
        // sliding in.
        sliding?.Kill();
        sliding = profile
            .Transform.AnchoredMoveYTo(first, Step1)
            .OnComplete(() => sliding = profile.Transform.AnchoredMoveYTo(then, Step1).OnComplete(() => after?.Invoke()));
    }
}
