using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Tells whoever hesitates on the first turn how a card is played, and at any time whoever taps a card once and waits.</summary>
public sealed class PlayCardHint : TimedTooltip
{
    public const string Key = "PlayCardHint";

    /// <summary>In seconds. By then the words that begin a race are gone.</summary>
    const float Delay = 3;

    /// <summary>What else must hold besides the turn.</summary>
    public Func<bool>? isDue { get; init; }

    /// <summary>It is about cards, and not about a button.</summary>
    public bool answersTaps { get; init; }

    /// <summary>For cards that are played by a double tap, a drag or a push upwards.</summary>
    public static SceneObject Build() => Build("ingame.hint.play_card", Key);

    /// <param name="key">Under which the device remembers it.</param>
    public static SceneObject Build(string term, string key, Func<bool>? isDue = null) => Build(term, key, isDue, Delay);

    /// <summary>Says what a button does that has just lit up: at once, since it invites to be pressed.</summary>
    public static SceneObject BuildForButton(string term, string key, Func<bool> isLit) => Build(term, key, isLit, delay: 0);

    static SceneObject Build(string term, string key, Func<bool>? isDue, float delay)
    {
        var transparency = new TransparencyGroup { Alpha = 0 };
        var paper = Paper(term);
        var animator = new TooltipAnimator { canvasGroup = transparency, mainPivotedRect = paper.Transform };
        return new SceneObject("PlayCardHint")
        {
            Transform = { AnchoredPosition = TableLayout.Current.Hint },
            // Above the cards.
            Components = { new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameTemp }, transparency, animator, new PlayCardHint { animator = animator, saveKey = key, isDue = isDue, delayToShow = delay, answersTaps = delay > 0, dontWaitForPartner = true } },
            Children = { paper },
        };
    }

    /// <summary>What hints are written on.</summary>
    public static SceneObject Paper(string term)
    {
        var text = Theme.Body2_Bold.Label(Theme.Ink);
        text.Wraps = false;
        return new("Paper")
        {
            Components =
            {
                new RoundedImage { Color = Theme.CardPaper, Radius = Corners.Pill, Shadow = Theme.Rest, TakesRays = false },
                new HorizontalGroup { Padding = new(36, 18), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { new SceneObject("Text") { Components = { text, new LocalizedText { Term = term } } } },
        };
    }

    [KeyChangeEvent("change:gs:hs:player_turn", "change:gs:hs:player_stabbed", "change:gs:state", "change:gs:valid_roll", "change:gs:valid_moves", "change:gs:num_turns")]
    public void Turn()
    {
        if (IsDue())
            Begin();
        else
            End();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (answersTaps)
            Listen(RaycastInputController.OnTappedOnce, Answer);
    }

    /// <summary>Nobody reads it behind a popup.</summary>
    protected override void Step()
    {
        if (PopupsScheduler.IsListEmpty())
            base.Step();
    }

    protected override void Restore()
    {
        base.Restore();
        Turn();
    }

    bool IsDue() => GameStore.InState("in_hand") && (GameStore.IsMyTurn() || (GameStore.gameModule is { TakesTurns: false } && GameStore.IAmPlaying()))
        && isDue?.Invoke() != false;

    void Answer()
    {
        if (IsDue() && !isShowing)
            Show();
    }

    protected override void WhenStarted() { }
}
