using Quorzel.Interface;

namespace Quorzel;

/// <summary>Tells whoever hesitates on the first turn how a card is played, and at any time whoever taps a card once and waits.</summary>
public sealed class PlayCardHint : TimedTooltip
{
    public const string Key = "PlayCardHint";

    /// <summary>In seconds. By then the words that begin a race are gone.</summary>
    const float Delay = 3;

    /// <summary>In seconds. Whoever doesn't know how a card is played needs it until he has done so.</summary>
    const float Lasts = 30;

    /// <summary>What else must hold besides the turn.</summary>
    public Func<bool>? isDue { get; init; }

    /// <summary>Whether it also comes to whoever taps a card once.</summary>
    public bool answersTaps { get; init; }

    /// <summary>For cards that are played by a double tap, a drag or a push upwards.</summary>
    public static SceneObject Build() =>
        Build("ingame.hint.play_card", Key, static () => GameStore.gameModule is not { HasNothingToPlay: true });

    /// <param name="key">Under which the device remembers it.</param>
    /// <param name="width">Of a text that needs several lines.</param>
    /// <param name="answersTaps">It is about cards, and not about a button.</param>
    public static SceneObject Build(string term, string key, Func<bool>? isDue = null, float width = 0, bool answersTaps = true)
    {
        var transparency = new TransparencyGroup { Alpha = 0 };
        var paper = Paper(term, width);
        var animator = new TooltipAnimator { canvasGroup = transparency, mainPivotedRect = paper.Transform };
        return new SceneObject("PlayCardHint")
        {
            Transform = { AnchoredPosition = TableLayout.Current.Hint },
            // Above the cards.
            Components =
            {
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameTemp },
                transparency,
                animator,
                new PlayCardHint
                {
                    animator = animator,
                    saveKey = key,
                    isDue = isDue,
                    delayToShow = Delay,
                    lifetime = Lasts,
                    answersTaps = answersTaps,
                    dontWaitForPartner = true,
                },
            },
            Children = { paper },
        };
    }

    /// <summary>What hints are written on.</summary>
    /// <param name="width">Of a text that needs several lines.</param>
    public static SceneObject Paper(string term, float width = 0)
    {
        var text = Theme.Body2_Bold.Label(Theme.Ink);
        text.Wraps = width > 0;
        var words = new Words("Text", text) { Term = term };
        if (text.Wraps)
            words.Components.Add(new LayoutElement { PreferredWidth = width });
        return new("Paper")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.CardPaper,
                    Radius = Corners.Pill,
                    Shadow = Theme.Rest,
                    TakesRays = false,
                },
                new HorizontalGroup { Padding = new(36, 18), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { words },
        };
    }

    [KeyChangeEvent(
        "change:gs:hs:player_turn",
        "change:gs:hs:player_stabbed",
        "change:gs:state",
        "change:gs:valid_roll",
        "change:gs:valid_moves",
        "change:gs:num_turns"
    )]
    public void Turn()
    {
        if (IsMoment)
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

    protected override void Restore()
    {
        base.Restore();
        Turn();
    }

    static bool IsMoment =>
        GameStore.InState("in_hand") && (GameStore.IsMyTurn() || (GameStore.gameModule is { TakesTurns: false } && GameStore.IAmPlaying()));

    protected override bool IsDue => IsMoment && isDue?.Invoke() != false;

    void Answer()
    {
        if (IsDue && !isShowing && HintTurn.IsFor(this))
            Show();
    }

    protected override void WhenStarted() { }
}
