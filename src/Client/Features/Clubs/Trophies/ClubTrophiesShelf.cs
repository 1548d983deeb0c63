/*
 * Shows the open club's trophy wall: sections by category, a card with progress to the next
 * trophy, and a profile that slides over on a press. Enabling the wall requests the trophies, and
 * the callback clears the wall, draws the sections and then the card. DrawSections lays out the
 * whole catalogue before it marks the won trophies, since those look for slots already made. Slots
 * reach the profile through the static ins. Disabling closes the profile and empties the wall, so
 * each opening builds it anew.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.ClubTrophiesShelf>("Clubs/Pages/trophies")]

namespace Quorzel;

/// <summary>All trophies that there are, by category, and how far the open club is from its next one.</summary>
sealed class ClubTrophiesShelf : Component, ITemplate
{
    const float ThumbSize = 150;

    /// <summary>
    /// Set each time a wall is enabled and not reset on disabling. ins turns a destroyed wall into
    /// null, so callers need only a null check.
    /// </summary>
    static readonly PerRun<ClubTrophiesShelf?> instance = new(() => null);

    /// <summary>The wall on display.</summary>
    [ReturnsAlive]
    public static ClubTrophiesShelf? ins => instance.Value.OrNull();

    public required SceneObject content { get; init; }

    /// <summary>From the best trophy to the next one.</summary>
    public required SceneObject card { get; init; }
    public required ClubTrophyProfile clubTrophyProfile { get; init; }
    public required Image currentTrophyImage { get; init; }
    public required Image nextTrophyImage { get; init; }
    public required QuorzelGenericProgressBar progress { get; init; }
    public required Label levelUpText { get; init; }
    public required Label currentTrophyText { get; init; }
    public required Label nextTrophyText { get; init; }

    /// <summary>
    /// One section for each category now on the wall. It must be emptied together with content, or
    /// SectionOf would hand out destroyed sections.
    /// </summary>
    readonly Dictionary<string, ClubTrophiesSectoin> sections = [];

    public static SceneObject Build()
    {
        // Anchored to the top edge with its pivot there, so the column grows downwards as sections
        // are added and the scroll view moves it.
        var content = new Column("Content", Theme.Space.BetweenTargets)
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
        };
        var (bar, profile) = (new ProgressBar("Progress"), ClubTrophyProfile.Build());
        // Starts hidden, and DrawProgress shows it once there is progress to report.
        var card = new Row("Card", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Padding = new(Theme.Space.BetweenBlocks, 20),
            Components =
            {
                new RoundedImage
                {
                    Gradient = new(new SkiaSharp.SKColor(0xFF17695F), Theme.ClothDeep),
                    Radius = Theme.Radius.Popup,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                },
            },
        };
        // Both pictures start transparent, so no blank square shows before a sprite is there.
        var wall = new ClubTrophiesShelf
        {
            content = content,
            card = card,
            clubTrophyProfile = profile.Get<ClubTrophyProfile>()!,
            progress = bar.Component,
            currentTrophyImage = new()
            {
                Color = SkiaSharp.SKColors.Transparent,
                KeepsProportions = true,
                TakesRays = false,
            },
            nextTrophyImage = new()
            {
                Color = SkiaSharp.SKColors.Transparent,
                KeepsProportions = true,
                TakesRays = false,
            },
            levelUpText = Theme.Headline2.Label(Theme.BrassLight),
            currentTrophyText = Theme.Caption1.Label(Theme.Ivory),
            nextTrophyText = Theme.Caption1.Label(Theme.BrassLight),
        };
        // Added after the wall is made, because these parts are built around the wall's own images
        // and labels. Their order gives the card from left to right: best trophy, points, next
        // trophy.
        foreach (
            var part in new[]
            {
                Thumb("Current", wall.currentTrophyImage, wall.currentTrophyText),
                new Column("Points", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children = { new Words("Ratio", wall.levelUpText), bar },
                },
                Thumb("Next", wall.nextTrophyImage, wall.nextTrophyText),
            }
        )
        {
            card.Children.Add(part);
        }
        return new Column("Trophies", Theme.Space.BetweenBlocks)
        {
            ExpandsWidth = true,
            Components =
            {
                wall,
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children =
            {
                card,
                new SceneObject("Wall")
                {
                    Components =
                    {
                        new Image { Color = SkiaSharp.SKColors.Transparent },
                        new RectangleMask(),
                        new LayoutElement { FlexibleHeight = 1 },
                        new ScrollView { Content = content.Transform, Horizontal = false },
                    },
                    Children = { content },
                },
                new GenericButton("HallOfFame")
                {
                    Surface = Theme.Buttons.SolidGrey,
                    Icon = "hall-of-fame",
                    Term = "inclub.trophies.hall_of_fame",
                    Type = Theme.ButtonM,
                    Height = Theme.ButtonHeight.Medium,
                    Clicked = { OpenTrophiesHallOfFame },
                },
                profile,
            },
        };
    }

    public static void OpenTrophiesHallOfFame()
    {
        // Does nothing without a club scene, but the click is logged all the same.
        InClubScene.ins?.OpenTrophiesHallOfFame();
        Tell("wall_of_fame_clicked");
    }

    protected override void WhenEnabled()
    {
        // Set before the request, so that slots drawn by the callback can find this wall through
        // ins.
        instance.Value = this;
        ClubsActions.GetClubTrophies(() =>
        {
            // The answer may come after the wall is destroyed or hidden, or when the state holds
            // no trophies for the open club. Drawing then would fill a wall that WhenDisabled has
            // already emptied.
            if (
                this == null
                || !Object.IsActive
                || UniduxWrapper.State.GetState<ClubsState>().currentGroup?.acquired_trophies is not { } trophies
            )
                return;
            // An earlier answer may have drawn the wall already; without this its sections would
            // be joined by a second set of slots.
            Clear();
            DrawSections(trophies);
            if (trophies.group_trophies_progress is { } reached)
                DrawProgress(reached);
        });
        Tell("trophies_wall_opened");
    }

    protected override void WhenDisabled()
    {
        // Closes at once and not with CloseProfile, whose slide would go on under a hidden wall.
        clubTrophyProfile.ForceClose();
        Clear();
    }

    void Clear()
    {
        sections.Clear();
        // Removed at once, because DrawSections may add new sections right after.
        content.DestroyChildrenNow();
    }

    void DrawSections(ClubTrophiesApi trophies)
    {
        // The catalogue goes first, so that each won trophy below finds its slot and doesn't get
        // an extra one at the end. A missing category is filed under an empty name.
        foreach (var group in trophies.all_group_trophies ?? [])
        {
            var section = SectionOf(group.category ?? "");
            foreach (var trophy in group.trophies)
                section.SetTrophy(trophy);
        }
        // When a trophy of the catalogue was won more than once, each win loads the same slot and
        // the last one stays.
        foreach (var (category, won) in trophies.grouped_trophies ?? [])
        {
            foreach (var trophy in won)
                SectionOf(category).UpdateTrophy(trophy, acquired: true, trophy.acquired_group_trophy_id);
        }
    }

    /// <summary>A category that comes again goes on, and one that the catalogue lacks has its own place too.</summary>
    ClubTrophiesSectoin SectionOf(string category)
    {
        // If the catalogue lists one category in two groups, the second group adds its slots to
        // the first one's section.
        if (sections.TryGetValue(category, out var known))
            return known;
        var made = ClubTrophiesSectoin.Build();
        content.Children.Add(made);
        sections[category] = made.Get<ClubTrophiesSectoin>()!;
        sections[category].SetCategoryName(category);
        return sections[category];
    }

    void DrawProgress(TrophyProgress reached)
    {
        card.SetActive(true);
        var (points, next, best) = (reached.total_trophy_points, reached.next_trophy, reached.current_max_trophy);
        // Without a next trophy the target is the club's own total, so the text reads, say,
        // 450/450.
        var target = next?.required_trophy_points ?? points;
        Show(currentTrophyImage, currentTrophyText, best);
        Show(nextTrophyImage, nextTrophyText, next);
        levelUpText.Text = string.Create(CultureInfo.InvariantCulture, $"{points}/{target}");
        // With 300 points and the next trophy at 500, the bar gets 300 of 500. Without a next
        // trophy it gets 1 of 1 and is full, even at 0 points. The target is at least 1, so there
        // is no division by zero.
        progress.SetFill(next is null ? 1 : points, next is null ? 1 : Math.Max(1, target), showText: false);
    }

    static void Show(Image image, Label name, AcquiredTrophy? trophy)
    {
        // The image sits in the "Picture" object, whose parent is the whole thumb, so the name is
        // hidden along with the picture. A club without a first trophy shows only the next one.
        image.Object.Parent!.SetActive(trophy is not null);
        if (trophy is null)
            return;
        ImageLoader.LoadSpriteToTarget(trophy.avatar_thumb, image);
        name.Text = RunTimeTextFixer.Fix(trophy.name);
    }

    static void Tell(string trigger) => QuorzelHandlers.VarduneLog(new InterfaceEvent(new(trigger, InterfaceEvent.ComponentType.in_club)));

    /// <summary>
    /// The nesting matters to Show, which reaches this column as the parent of the image's object.
    /// The column is 150 + 30 = 180 wide, which leaves the name more room than the picture.
    /// </summary>
    static SceneObject Thumb(string name, Image image, Label label) =>
        new Column(name, 4, Alignment.MiddleCenter)
        {
            ExpandsWidth = true,
            Width = ThumbSize + 30,
            Children =
            {
                new SceneObject("Picture")
                {
                    Components =
                    {
                        image,
                        new LayoutElement { Height = ThumbSize },
                    },
                },
                new Words("Name", label),
            },
        };
}
