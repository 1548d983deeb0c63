/*
 * Shows the player's level in a star with a ring that fills, and the next level, the points and a
 * booster icon where it was given objects for them. BuildStar makes the tree, adds the renderer
 * and wires the press. OnStateChanged then redraws from SignedIn.User, not from the state it is
 * handed, and leaves the display as it is when nobody is signed in. A press logs an event and goes
 * on to XpsPopupsHelper.Show.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel.ExpsLevel;

/// <summary>The player's level, how far it is to the next, and the booster in use. A press tells more.</summary>
sealed class ExpsLevelRenderer : SettingReducerRenderer
{
    /// <summary>
    /// Used for the outline of both rings and for the margin of the star inside them, so the two
    /// change together.
    /// </summary>
    const float RingWidth = 7;

    public required SceneObject boosterIcon { get; init; }
    public required SceneObject xpIcon { get; init; }
    public required Label levelText { get; init; }

    /// <summary>Lies in a star, which the last level hides.</summary>
    public Label? nextLevel { get; init; }
    /// <summary>
    /// BuildStar sets neither this nor nextLevel, which is why RenderExpsBar tests both for null.
    /// </summary>
    public Label? xpsAmount { get; init; }
    public required Image backgroundImage { get; init; }

    /// <summary>A star with the level in it, and a ring round it that fills.</summary>
    public static SceneObject BuildStar(float size, Label level)
    {
        var (ring, booster) = (Ring(Theme.BrassLight), Picture("Booster", size * 0.46f));
        (ring.FillMethod, ring.FillFrom) = (FillMethod.Radial, Side.Top);
        // With both anchors on one point the picture keeps its own size, 0.46 of the star, instead
        // of stretching with it.
        booster.Transform.AnchorMin = booster.Transform.AnchorMax = new(0.85f, 0.12f);
        // The transparent Image gives the Button something to be pressed on, since the ring, star
        // and booster pictures take no rays.
        var star = new SceneObject("Level")
        {
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new Button { Tints = Tints.None },
                new LayoutElement { Width = size, Height = size },
            },
            Children =
            {
                new Filling("Track", Ring(Theme.Reef), new Upright()),
                new Filling("Ring", ring, new Upright()),
                new Filling("Star", new Image { Sprite = Resources.Load<Sprite>("Marks/badge-level"), TakesRays = false }, new Upright())
                {
                    // 7 for the ring and 3 of air, so the star is inset by 10 and does not touch
                    // the ring.
                    Margin = RingWidth + 3,
                },
                new Filling("Number", level, new Upright()),
                booster,
            },
        };
        // The star has no separate experience icon, so the required xpIcon gets an object outside
        // the tree, which RenderBooster can switch without anything showing.
        star.Components.Add(
            new ExpsLevelRenderer
            {
                boosterIcon = booster,
                xpIcon = new("Hat"),
                levelText = level,
                backgroundImage = ring,
            }
        );
        // Must follow the adding of the renderer above, as Get looks it up among the star's
        // components.
        star.Get<Button>()!.Clicked.AddListener(star.Get<ExpsLevelRenderer>()!.ShowExperiencePopup);
        return star;
    }

    public void ShowExperiencePopup()
    {
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("exp_bar_clicked", InterfaceEvent.ComponentType.info_bar)));
        XpsPopupsHelper.Show();
    }

    public override void OnStateChanged(State state)
    {
        if (SignedIn.User is not { } user)
            return;
        RenderBooster(user);
        levelText.Text = Digits(user.level);
        RenderExpsBar(user);
    }

    static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    void RenderBooster(User user) => ItemsHelpers.GetActiveItem(user.active_custom_items, ItemsHelpers.AppliesOn.Xps, booster =>
        {
            // The booster arrives through a callback, and this component may be gone by then.
            if (this == null)
                return;
            // One icon takes the place of the other: the booster's while one is in use, the
            // experience icon otherwise.
            boosterIcon.SetActive(booster is not null);
            xpIcon.SetActive(booster is null);
            if (booster is not null)
                ImageLoader.LoadSpriteToTarget(
                    string.IsNullOrEmpty(booster.event_image) ? ItemsHelpers.GetItemImageUrl(booster) : booster.event_image,
                    boosterIcon.Get<Image>()!
                );
        });

    /// <summary>At the last level the bar is full, however many points still come.</summary>
    void RenderExpsBar(User user)
    {
        // Needed is null at the last level. With 40 points of 100 needed the text reads 40/100;
        // without a Needed it is the player's total alone.
        var progress = LevelProgress.Of(user.level, user.total_exp_points);
        backgroundImage.FillAmount = progress.Share;
        if (nextLevel != null)
        {
            nextLevel.Text = Digits(user.level + 1);
            // Switches the label's parent, so the star around the number goes too. A nextLevel
            // label must therefore have a parent.
            nextLevel.Object.Transform.Parent!.Object.SetActive(progress.Needed is not null);
        }
        if (xpsAmount != null)
            xpsAmount.Text = progress.Needed is { } needed
                ? $"{StringHelpers.NumberFormat(progress.Points)}/{StringHelpers.NumberFormat(needed)}"
                : StringHelpers.NumberFormat(user.total_exp_points);
    }

    static RoundedImage Ring(SkiaSharp.SKColor color) =>
        new()
        {
            IsHollow = true,
            Radius = Corners.Pill,
            OutlineColor = color,
            OutlineWidth = RingWidth,
            TakesRays = false,
        };

    /// <summary>
    /// Starts inactive, so no empty picture shows before RenderBooster has an answer.
    /// </summary>
    static SceneObject Picture(string name, float size) =>
        new(name)
        {
            ActiveSelf = false,
            Transform = { Size = new(size) },
            Components =
            {
                new Image { KeepsProportions = true, TakesRays = false },
                new Upright(),
            },
        };
}
