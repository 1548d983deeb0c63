/*
 * Shows the result of a finished season: game, division, points, rank, multiplier and, if there is
 * one, a prize to claim. Show queues the popup, and OnPopupLoaded fills the labels, asks for the
 * pictures and starts Reveal. Build makes the four Parts transparent, and Reveal fades them in by
 * index. The division icon stands outside Parts, because its picture may arrive before or after
 * its turn; two flags, set by the loader's callback and by Reveal, let AnimateDivisionIcon run
 * when both are ready.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.Divisions.SeasonSummaryPopup>("Prefabs/Popups/Divisions/DivisionsSummary")]

namespace Quorzel.Divisions;

public sealed class SeasonSummaryPopupParameters
{
    public SeasonSummary Summary { get; set; } = new();
}

/// <summary>What a player has reached in a season that is over, shown bit by bit.</summary>
sealed class SeasonSummaryPopup : PopupRenderer<SeasonSummaryPopupParameters>, ITemplate
{
    const string ID = "divisions_summary";
    const float IconSize = 300;
    const double Fading = 0.2;

    /// <summary>
    /// The icon waits for both. Whichever of the loader and Reveal comes second sets the animation
    /// off.
    /// </summary>
    bool isIconLoaded,
        shouldAnimateIcon;

    public required Label gameModule { get; init; }
    public required Label divisionName { get; init; }
    public required Label points { get; init; }
    public required Label rank { get; init; }
    /// <summary>
    /// Shown when the summary has no rank.
    /// </summary>
    public required SceneObject disclaimerText { get; init; }
    public required Image divisionIcon { get; init; }
    public required ParticleEmitter divisionIconParticle { get; init; }
    public required SceneObject loadingParticle { get; init; }
    public required Image multiplierIcon { get; init; }
    public required SceneObject multiplierContainer { get; init; }
    /// <summary>
    /// Starts inactive. Whether it is active also tells Reveal if there is a prize part to show.
    /// </summary>
    public required GenericButton claimButton { get; init; }

    /// <summary>In the order in which they appear.</summary>
    public required SceneObject[] Parts { get; init; }

    public static SceneObject Build()
    {
        var popup = new SeasonSummaryPopup
        {
            gameModule = Theme.Title1.Label(Theme.Ivory),
            divisionName = Theme.Display3.Label(Theme.BrassLight),
            points = Theme.Headline1.Label(Theme.Ivory),
            rank = Theme.Headline1.Label(Theme.Ivory),
            disclaimerText = PopupPanel.Line("Disclaimer", "divisions.summary.unranked", Theme.Body2, Theme.Mist),
            divisionIcon = new()
            {
                KeepsProportions = true,
                TakesRays = false,
                Color = SKColors.White.WithAlpha(0),
            },
            divisionIconParticle = RewardSparks.Burst(),
            loadingParticle = new LoadingStar(),
            multiplierIcon = new() { KeepsProportions = true, TakesRays = false },
            multiplierContainer = new Row("Multiplier", Theme.Space.BetweenTargets, Alignment.MiddleCenter),
            claimButton = new("Claim")
            {
                Surface = Theme.Buttons.Play,
                Type = Theme.ButtonL,
                Term = "divisions.summary.claim",
                Object = { ActiveSelf = false },
            },
            Parts = [Part("Game"), Part("Reached"), Part("Numbers"), Part("Prize")],
        };
        // Runs after the initializer, since it spreads the labels and buttons set there over the
        // Parts.
        popup.Fill();
        var panel = new PopupPanel("DivisionsSummary", "trophy") { Components = { popup } };
        // The icon goes between the first and second part, giving Game, Icon, Reached, Numbers,
        // Prize. It is left out of Parts itself, so the indices given to Appear do not count it.
        foreach (var part in (ReadOnlySpan<SceneObject>)[popup.Parts[0], popup.BuildIcon(), .. popup.Parts[1..]])
            panel.Children.Add(part);
        return panel;
    }

    /// <summary>
    /// Opens without a tween of its own, as Reveal does the showing. The ID used here is the one
    /// the claim button later dismisses.
    /// </summary>
    public static void Show(SeasonSummary summary) =>
        PopupsScheduler.Enqueue(
            new BasePopup<SeasonSummaryPopupParameters>(ID)
            {
                TemplatePath = "Prefabs/Popups/Divisions/DivisionsSummary",
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
                Parameters = new() { Summary = summary },
            }
        );

    public override void OnPopupLoaded(SeasonSummaryPopupParameters parameters)
    {
        var summary = parameters.Summary;
        gameModule.Text = GamesHelper.GetGameName(summary.game_module ?? "", fix: true);
        divisionName.Text = I18n.T(summary.title ?? "");
        points.Text = StringHelpers.NumberFormat(summary.points);
        rank.Text = Helper.GetDivisionRankAsString(summary.rank);
        disclaimerText.SetActive(summary.rank is null);
        // The picture may come after the popup has been destroyed, hence the check on `this`.
        // Without a sprite the flag stays false and the icon stays transparent.
        ImageLoader.LoadSprite(summary.icon, sprite =>
        {
            if (this == null || sprite == null)
                return;
            divisionIcon.Sprite = sprite;
            isIconLoaded = true;
            AnimateDivisionIcon();
        });
        // A missing multiplier fails the pattern just as a zero one does, so both hide the row.
        multiplierContainer.SetActive(summary.division_multiplier is { IsNullOrZero: false });
        ImageLoader.LoadSpriteToTarget(summary.division_multiplier?.multiplier_image, multiplierIcon);
        // The button has to be switched on before Reveal starts, because Reveal reads its state to
        // decide whether to go on to the prize. A bundle that counts no rewards is treated like no
        // prize.
        if (summary.claimed_leaderboard_prize is { } prize && prize.CountNumberOfRewardsInBundle() > 0)
        {
            claimButton.Object.SetActive(true);
            claimButton.Component.OnClick(() =>
            {
                // This popup is dismissed before the one that hands out the prize is asked for.
                PopupsScheduler.DismissInQueue(ID);
                DivisionsActions.ShowClaimingPopup(prize, withoutFading: false);
            });
        }
        StartRoutine(Reveal());
    }

    void Fill()
    {
        Parts[0].Children.Add(PopupPanel.Header("divisions.summary.title"));
        Parts[0].Children.Add(new("GameName") { Components = { gameModule } });
        Parts[1].Children.Add(PopupPanel.Line("Comment", "divisions.summary.reached", Theme.Body1, Theme.Mist));
        Parts[1].Children.Add(new("Division") { Components = { divisionName } });
        multiplierContainer.Children.Add(PopupPanel.Line("Text", "divisions.summary.multiplier", Theme.Body2, Theme.Ivory));
        multiplierContainer.Children.Add(new Artwork("Picture", multiplierIcon, 72));
        Parts[2]
            .Children.Add(
                new Row("Row", Theme.Space.BetweenBlocks, Alignment.UpperLeft)
                {
                    ExpandsWidth = true,
                    Children = { Box("Points", points, "divisions.points"), Box("Rank", rank, "divisions.rank") },
                }
            );
        Parts[2].Children.Add(disclaimerText);
        Parts[2].Children.Add(multiplierContainer);
        Parts[3].Children.Add(claimButton);
    }

    /// <summary>
    /// The picture starts at 0.4 of its size, 120 of 300, and with an alpha of 0;
    /// AnimateDivisionIcon brings both up to 1. The loading star lies in the same place until then.
    /// </summary>
    SceneObject BuildIcon() =>
        new("Icon")
        {
            Components = { new LayoutElement { PreferredHeight = IconSize } },
            Children =
            {
                loadingParticle,
                new SceneObject("Picture") { Transform = { Size = new(IconSize), LocalScale = new(0.4f) }, Components = { divisionIcon } },
                new SceneObject("Sparks") { Components = { divisionIconParticle } },
            },
        };

    /// <summary>
    /// Starts transparent but active, so the part takes up its room from the beginning and the
    /// panel does not grow while Appear fades the parts in.
    /// </summary>
    static SceneObject Part(string name) =>
        new Column(name, Theme.Space.BetweenTargets) { ExpandsWidth = true, Components = { new TransparencyGroup { Alpha = 0 } } };

    static SceneObject Box(string name, Label number, string term) =>
        new Column(name)
        {
            Padding = new(Theme.Space.BetweenBlocks),
            ExpandsWidth = true,
            Components =
            {
                Theme.Row.Image(Theme.Radius.Button),
                new LayoutElement { PreferredWidth = 0 },
            },
            Children =
            {
                new SceneObject("Number") { Components = { number } },
                PopupPanel.Line("Text", term, Theme.Body2, Theme.Mist),
            },
        };

    /// <summary>
    /// With all waits added up, the title comes at 0.5 seconds, the icon's turn and the division at
    /// 0.7, the numbers at 0.9, the prize at 1.2 and the shake of the button at 1.9.
    /// </summary>
    IEnumerator<Wait> Reveal()
    {
        yield return Wait.Seconds(0.5);
        Appear(0);
        yield return Wait.Seconds(0.2);
        // Set before the call, which would otherwise return at once. If the picture is still
        // loading, the call does nothing and the loader's callback makes the next one.
        shouldAnimateIcon = true;
        AnimateDivisionIcon();
        Appear(1);
        yield return Wait.Seconds(0.2);
        Appear(2);
        // Without a prize the last part stays transparent and the routine ends here.
        if (!claimButton.Object.ActiveSelf)
            yield break;
        yield return Wait.Seconds(0.3);
        Appear(3);
        yield return Wait.Seconds(0.7);
        claimButton.Transform.ShakeScale(0.2, 0.1f);
    }

    /// <summary>
    /// The index follows the order in Parts, 0 for the title up to 3 for the prize. A part without
    /// a TransparencyGroup would fail here.
    /// </summary>
    void Appear(int part) => Parts[part].Get<TransparencyGroup>()!.FadeTo(1, Fading);

    /// <summary>Once the picture is there and its turn has come.</summary>
    void AnimateDivisionIcon()
    {
        if (!isIconLoaded || !shouldAnimateIcon)
            return;
        // Cleared so that a further call cannot play the entrance and the sparks a second time.
        shouldAnimateIcon = false;
        divisionIcon.FadeTo(1, Fading);
        divisionIcon.Transform.ScaleTo(1, 0.5).Ease(Ease.OutBack);
        divisionIconParticle.Play();
        loadingParticle.SetActive(false);
    }
}
