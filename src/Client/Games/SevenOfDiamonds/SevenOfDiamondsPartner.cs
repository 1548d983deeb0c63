/*
 * Runs the client side of a partner game of sevens: which popup a player sees, what is said and
 * heard after a change, and when the last hand's result appears. The server's state is only read
 * here; GetCurrentLB offers the doubling popup, OnChange opens and closes the result, and
 * ActionBubble turns a pass or a raise into words and sound. Multiplier is the common source for
 * all of them, and the doubling popup reads it as well.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

[assembly: GameModule<Quorzel.SevenOfDiamondsPartner>(Colour = 0xFF8A3A14)]

namespace Quorzel;

/// <summary>
/// Partners lay their cards in rows that grow from the sevens. Before each hand, players may raise what it counts.
/// </summary>
public sealed partial class SevenOfDiamondsPartner : GuidedGame
{
    /// <summary>
    /// From here on no more raising is offered.
    /// </summary>
    const int MostRaised = 3;
    const string ResultPopup = "SevenDiamondsRoundPopUp";

    public override TableSizes? Sizes => TableSizes.Cards;

    public override bool ShowCardStylePopup() => true;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(false);
        // A popup of the common game goes first; the doubling question comes only on one's own
        // turn.
        if (common != "" || suppressOwn || !GameStore.IAmPlaying() || !GameStore.IsMyTurn() || !GameStore.InState("doubling"))
            return common;
        // The entry is compared as text, so only an explicit false counts as not yet passed. A
        // missing entry gives no popup.
        return Multiplier < MostRaised && GameStore.ReadFromArray($"passed.{GameStore.GetMyIndex()}", null).ToText() == "False"
            ? "DoublingPopup"
            : "";
    }

    public override void OnChange(bool silent)
    {
        base.OnChange(false);
        // Left open all hand long, it would keep the next one from showing.
        if (GameStore.InState("between_hands"))
            PopupsScheduler.Dismiss(ResultPopup);
        // Only the step from between_hands to doubling shows the result, so a silent update, or
        // any other change during doubling, doesn't open it again.
        if (
            !silent
            && GameStore.IAmPlaying()
            && GameStore.HasChanged("state")
            && GameStore.InState("doubling")
            && GameStore.WasInState("between_hands")
        )
            ShowResult();
    }

    public override void ActionBubble()
    {
        // Seat 0 is a real player, so absence has to be -1. A pass goes before a raise, and a
        // raise before the last card, so one change brings one announcement at most.
        if ((int)GameStore.Read("pass_player", -1) is var passing and >= 0)
        {
            // Passing during play means having no card to lay; at any other time it is the refusal
            // to raise.
            var hasNothing = GameStore.InState("in_hand");
            Say(hasNothing ? "games.jala" : "baloot.bas", hasNothing ? "jala" : "bas", passing);
        }
        else if (GameStore.HasChanged("multiplier") && Multiplier > 1)
        {
            // The multiplier counts as raised only above 1, so its return to 1 for a new hand
            // stays silent.
            if ((int)GameStore.Read("multiplier_changed_by", -1) is var raiser and >= 0)
                Say(Multiplier == 2 ? "svndiamond.double" : "svndiamond.three", Multiplier == 2 ? "double" : "three", raiser);
        }
        else if (GameStore.HasChanged("last_card_remaining") && (int)GameStore.Read("last_card_remaining", -1) != -1)
        {
            PlaySound("waraga");
        }
    }

    /// <summary>
    /// Without a value in the state, a hand counts once.
    /// </summary>
    internal static int Multiplier => (int)GameStore.Read("multiplier", 1);

    void Say(string term, string sound, int seat)
    {
        EmitActionBubble(I18n.TFixer(term), seat, "text");
        PlaySound(sound);
    }

    void PlaySound(string name) => PlayGameSound("svndiamonds_" + name, false, 0);

    /// <summary>What the last hand has brought, unless nobody played it.</summary>
    static void ShowResult()
    {
        // Looks only at the newest hand; a second entry of -1 marks one that nobody played.
        if (GameStore.Read("track_scores") is JArray { Count: > 0 } hands && (int)hands[^1]![1]! != -1)
            PopupsScheduler.Show(
                new BasePopup(ResultPopup) { TemplatePath = "Prefabs/Popups/Games/SevenOfDiamondsPartner/SevenDiamondsRoundPopup" }
            );
    }
}
