/*
 * Shows a line of text on a pill at the hint place of the table while it is the player's turn in a
 * hand. Build makes the object for templates, and Turn begins or ends the tooltip by the state,
 * both on change events and from Restore.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Tells whoever hesitates on the first turn how a card is played.</summary>
public sealed class PlayCardHint : TimedTooltip
{
    public const string Key = "PlayCardHint";

    /// <summary>For the templates of games whose cards are played by a double tap, a drag or a push upwards.</summary>
    public static SceneObject Build()
    {
        // Nothing is seen at first; the animator below gets this same group to bring the hint in.
        var transparency = new TransparencyGroup { Alpha = 0 };
        var text = Theme.Body2_Bold.Label(Theme.Ink);
        text.Wraps = false;
        var paper = new SceneObject("Paper")
        {
            Components =
            {
                new RoundedImage { Color = Theme.CardPaper, Radius = Corners.Pill, Shadow = Theme.Rest, TakesRays = false },
                new HorizontalGroup { Padding = new(36, 18), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { new SceneObject("Text") { Components = { text, new LocalizedText { Term = "ingame.hint.play_card" } } } },
        };
        var animator = new TooltipAnimator { canvasGroup = transparency, mainPivotedRect = paper.Transform };
        return new SceneObject("PlayCardHint")
        {
            Transform = { AnchoredPosition = TableLayout.Current.Hint },
            Components = { transparency, animator, new PlayCardHint { animator = animator, saveKey = Key, delayToShow = 2, dontWaitForPartner = true } },
            Children = { paper },
        };
    }

    /// <summary>
    /// Both events lead here, so the hint also ends when the turn passes on or the hand is over.
    /// </summary>
    [KeyChangeEvent("change:gs:hs:player_turn", "change:gs:state")]
    public void Turn()
    {
        if (GameStore.InState("in_hand") && GameStore.IsMyTurn())
            Begin();
        else
            End();
    }

    protected override void Restore()
    {
        base.Restore();
        // A turn may have begun already, with no change event to follow, so the state is asked at
        // once.
        Turn();
    }

    /// <summary>
    /// Does not call the base: the hint begins through Turn alone.
    /// </summary>
    protected override void WhenStarted() { }
}
