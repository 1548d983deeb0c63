using Newtonsoft.Json.Linq;
using Quorzel.Rules.Melds;

[assembly: GameModule<Quorzel.Shayeb>(Colour = 0xFF2A446A)]
[assembly: Quorzel.DropRules<Quorzel.ShayebRaycaster>("Shayeb")]

namespace Quorzel;

/// <summary>Players get rid of pairs, and draw from each other. Nobody wants to be left with the only king.</summary>
public sealed class Shayeb : MeldGame
{
    static readonly ShayebRules rules = new();

    public override MeldRules Rules => rules;

    public override bool DroppableStack(string stackName) => DraggableStack(stackName);

    public override bool DraggableStack(string stackName) => stackName == "stack_p_0";

    public override bool ShowCardStylePopup() => true;

    public override bool CanGoDown(List<List<JToken>> groups) => groups.Count > 0;

    public override float GetGroupsSum(List<List<JToken>> ar) => ar.Count;

    public override JObject? PlayerHandScore(int playerIndex) => CountedScore(playerIndex);

    /// <summary>At first everybody lays down pairs; only then cards are drawn.</summary>
    public static bool IsDiscardingPhase() => !ShayebActions.AllPlayersPassed;

    /// <summary>How the first part goes is told until the player has come to the second one.</summary>
    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(suppressOwn);
        if (common != "" || !GameStore.InState("in_hand") || !GameStore.IAmPlaying())
            return common;
        if (IsDiscardingPhase())
            return StorageHelper.ES3_Load(StorageHelper.ShayebDiscardPhaseKey, false) ? "" : "DiscardPhasePopup";
        return GameStore.IsMyTurn() && ShayebActions.MustDraw ? "DrawCard" : "";
    }

    /// <summary>The round is over once only one player has cards: he is the Shayeb, whose king the others can't see.</summary>
    public override void ActionBubble()
    {
        TellPass();
        if (!GameStore.InState("between_hands") || GameStore.WasInState("between_hands"))
            return;
        var left = Enumerable.Range(0, GameStore.GetNumPlayers()).Where(static seat => GameStore.GetStack($"stack_p_{seat}").Count > 0);
        foreach (var seat in left)
            EmitActionBubble(I18n.TFixer("games.shayeb"), seat, "text", duration: 2);
    }
}
