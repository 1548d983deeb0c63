/*
 * Covers the screen with a victory figure, a ribbon and a skip button, and tells the caller when
 * that is over. Build puts the tree together and hands the component the parts it will drive;
 * PreSummaryPopUp adds the tree beside itself and then calls Play. Play starts the sound, the text
 * and the skeleton. Two ways lead to its end, a press on skip or a completed idle animation, and
 * whichever comes first destroys the tree and runs the callback.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Whoever wins a competition sees its cup, before the summary of the last game.</summary>
sealed class KelvoCompetitionWinAnimation : Component
{
    const float FigureWidth = 980,
        FigureHeight = 940,
        RibbonText = -215,
        BelowFigure = -620,
        Smallest = 0.8f;
    const double TextComes = 0.85,
        Appears = 0.3;

    public required SkeletonPlayer skeletonGraphic { get; init; }
    public required GenericButton skipButton { get; init; }
    public required TransparencyGroup Text { get; init; }

    public static SceneObject Build()
    {
        // Made ahead of the tree, because the component must hold the same instances that stand in
        // it.
        var figure = new SkeletonPlayer { Skeleton = Resources.Load<Skeleton>("Skeletons/Victory") };
        var (skip, text) = (
            new GenericButton("Skip")
            {
                Surface = Theme.Buttons.Outline,
                Term = "competitions.won.skip",
                Transform = { AnchoredPosition = new(0, TableLayout.Between(BelowFigure * Smallest, BelowFigure)) },
            },
            new TransparencyGroup { Alpha = 0 }
        );
        // The scale set here does not reach the skip button, which is a sibling. Its offset
        // therefore follows the same range by itself, from 0.8 * -620 = -496 to -620.
        var shown = new SceneObject("Figure")
        {
            Transform = { Size = new(FigureWidth, FigureHeight), LocalScale = new(TableLayout.Between(Smallest, 1)) },
            Components =
            {
                new Image { TakesRays = false },
                figure,
            },
            Children =
            {
                new SceneObject("Ribbon")
                {
                    Transform = { AnchoredPosition = new(0, RibbonText), Size = new(560, 90) },
                    Components =
                    {
                        Theme.Headline1.Label(Theme.Ivory),
                        new LocalizedText { Term = "competitions.won" },
                        text,
                    },
                },
            },
        };
        return new("Victory")
        {
            Transform = { Size = TableLayout.Current.Screen },
            Components =
            {
                new Image { Color = SKColors.Black.WithAlpha(190) },
                new KelvoCompetitionWinAnimation
                {
                    skeletonGraphic = figure,
                    skipButton = skip,
                    Text = text,
                },
            },
            Children = { shown, skip },
        };
    }

    /// <param name="callback">Told at its end, or when the player has seen enough.</param>
    public void Play(Action callback)
    {
        skipButton.Component.OnClick(End);
        Text.FadeTo(1, Appears).After(TextComes);
        SoundManager.PlaySound("Competitions/victory");
        skeletonGraphic.Play("win");
        // Once it has come, there is a moment to look at it.
        skeletonGraphic.Queue("idle", loops: true);
        // The end of "win" is passed over, since "idle" is queued behind it; only a completed
        // "idle" closes the scene.
        skeletonGraphic.Completed += name =>
        {
            if (name == "idle")
                End();
        };

        void End()
        {
            // Both a press and the idle animation can lead here. The later one finds the component
            // destroyed and leaves, so the callback runs once.
            if (this == null)
                return;
            Object.Destroy();
            callback();
        }
    }
}
