/*
 * Shows the points of the game on display and counts them up through their multipliers.
 * ExperienceGain keeps the sum for one game at a time; Add updates it and raises Changed, which
 * the panel listens to from WhenEnabled on. Points may come before or after Begin, and hasBegun
 * settles which of the two starts the counting. Build has to come before any counting, as it
 * creates the multipliers that Count runs through.
 */
using Quorzel.ExpsLevel;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.PointsPanel>(order: 10)]

namespace Quorzel;

/// <summary>The points that a game has brought, counted up through what has multiplied them, and how far the player is now.</summary>
sealed class PointsPanel : SummaryPanel
{
    const float HatSize = 120,
        StarSize = 84,
        SmallStar = 64;

    readonly Label gained = Theme.Title1.Label(Theme.BrassLight);
    readonly Artwork level = Star(),
        next = Star();
    /// <summary>
    /// What Fit hides when the panel is small; empty until Build has filled it.
    /// </summary>
    SceneObject[] extras = [];
    SkeletonPlayer? hat;
    MultipliedPoints? multipliers;
    /// <summary>
    /// Tells points that came too early to be counted from those that must be counted at once.
    /// </summary>
    bool hasBegun;

    public override string Key => "ExperiencePoints";

    public override bool IsOffered => ExperienceGain.OfThisGame > 0;

    public override bool Shrinks => true;

    /// <summary>A toast tells them, too.</summary>
    public override bool GivesWay => true;

    /// <summary>The points may come after the panel.</summary>
    protected override void WhenEnabled()
    {
        // A panel that is enabled again must wait for its next Begin.
        hasBegun = false;
        Listen(ExperienceGain.Changed, () =>
        {
            Refresh();
            // Before Begin the points are only noted, because Begin counts them itself. Afterwards
            // each change starts a count to the new sum.
            if (hasBegun)
                Count();
        });
    }

    public override void Begin()
    {
        hasBegun = true;
        // With no points yet, Begin only sets the flag, and the count starts when Changed is
        // raised.
        if (IsOffered)
            Count();
    }

    public override SceneObject Build()
    {
        var (amount, bar, badges) = (Theme.Body2.Label(Theme.Mist), new ProgressBar("Progress"), MultipliedPoints.Build(isSmall: true));
        (gained.Wraps, amount.Wraps) = (false, false);
        hat = new SkeletonPlayer { Skeleton = Resources.Load<Skeleton>("Skeletons/Hat") };
        multipliers = badges.Get<MultipliedPoints>();
        badges.Components.Add(new LayoutElement { FlexibleWidth = 1 });
        // Both pictures fill the same square, one over the other, and ExpsLevelRenderer is given
        // both.
        var (xp, booster) = (
            new SceneObject("Hat")
            {
                Components =
                {
                    new Image { TakesRays = false },
                    hat,
                },
            },
            new SceneObject("Booster")
            {
                Components =
                {
                    new Image { KeepsProportions = true, TakesRays = false },
                },
            }
        );
        xp.Transform.Fill();
        booster.Transform.Fill();
        var picture = new SceneObject("Picture")
        {
            Components =
            {
                new LayoutElement { Width = HatSize, Height = HatSize },
            },
            Children = { xp, booster },
        };
        var reached = new Words("Amount", amount);
        extras = [picture, badges, reached];
        // Must come after extras is filled, or a panel that is small from the start would still
        // show them.
        Fit();
        return new Row("Points", Theme.Space.BetweenBlocks)
        {
            Padding = new(Theme.Space.BetweenBlocks, 8),
            Components =
            {
                Theme.Row.Image(Theme.Radius.Panel),
                new ExpsLevelRenderer
                {
                    boosterIcon = booster,
                    xpIcon = xp,
                    levelText = level.Object.GetInChildren<Label>()!,
                    nextLevel = next.Object.GetInChildren<Label>()!,
                    xpsAmount = amount,
                    backgroundImage = bar.Component.fill!.Get<Image>()!,
                },
            },
            Children =
            {
                picture,
                new Column("Texts", 4)
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children =
                    {
                        new Row("Row", 8) { Children = { new Words("Gained", gained), badges, reached } },
                        new Row("Row", 8) { Children = { level, bar, next } },
                    },
                },
            },
        };
    }

    /// <summary>
    /// A small panel keeps the points gained, the two stars and the bar. The stars shrink from 84
    /// to 64, and the picture, badges and amount go.
    /// </summary>
    void Fit()
    {
        foreach (var extra in extras)
            extra.SetActive(!IsSmall);
        foreach (var star in (Artwork[])[level, next])
            star.Width = star.Height = IsSmall ? SmallStar : StarSize;
    }

    protected override void Resize()
    {
        Fit();
        // They stop counting where the multipliers go.
        if (hasBegun && IsOffered)
            Count();
    }

    void Count()
    {
        // Points or a new size may come before Build, when there is nothing to count with.
        if (multipliers == null)
            return;
        hat.OrNull()?.Play("Gain");
        var (points, factors) = (ExperienceGain.OfThisGame, ExperienceGain.Multipliers);
        // The label gets the whole sentence for each number written, not the bare number.
        multipliers.Count(gained, points, factors, write: static number => I18n.T("xps.gained", "AMOUNT", number.Grouped()));
    }

    static Artwork Star()
    {
        // Build looks for the Label inside each star and relies on finding one, so the number has
        // to stay among its children.
        var number = new Words("Number", Theme.Caption2, Theme.BrassLight, wraps: true);
        number.Transform.Fill();
        return new Artwork("Marks/badge-level", StarSize, name: "Star") { Children = { number } };
    }
}

/// <summary>What the game on display has brought so far.</summary>
static class ExperienceGain
{
    sealed class Gain
    {
        public long? Game;
        public int Points;
        public RewardMultipliers Multipliers = new();
        public readonly Signal Changed = new();
    }

    static readonly PerRun<Gain> gain = new(() => new());

    public static Signal Changed => gain.Value.Changed;

    /// <summary>
    /// A sum kept from another game counts as nothing, which also makes IsOffered false until this
    /// game brings points.
    /// </summary>
    public static int OfThisGame => gain.Value.Game == GameStore.GameID ? gain.Value.Points : 0;

    /// <summary>As they were when the points came.</summary>
    public static RewardMultipliers Multipliers => gain.Value.Multipliers;

    /// <summary>
    /// The old sum is read before the game is overwritten, which is what makes a new game start
    /// from zero. After 30, another 20 in the same game make 50, but in the next game 20.
    /// </summary>
    public static void Add(int points)
    {
        var now = gain.Value;
        (now.Points, now.Game) = (OfThisGame + points, GameStore.GameID);
        // Without an active booster its id and version stay null, and what the user himself brings
        // still counts.
        ItemsHelpers.GetActiveItem(ItemsHelpers.AppliesOn.Xps, booster =>
            now.Multipliers = new(SignedIn.User?.IsZorva(), booster?.id) { booster_item_version = booster?.item_version }
        );
        // Raised after the sum is stored, because the listeners read OfThisGame anew.
        now.Changed.Raise();
    }
}
