using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Quorzel;

// The contract in which cards are laid in four rows, from the jacks outwards.
public partial class Trix
{
    internal const int Jack = 9;

    const string stackT = "stack_t";

    static readonly Regex dropRegex = new("(stack_t_)|(sane)");

    /// <summary>Partners see each other's twos, and so does everybody else.</summary>
    protected virtual bool ShowsTwos => false;

    internal bool IsInRows => GetHandName() == "Trix";

    /// <summary>Says for the player that no card fits, since there is nothing to choose.</summary>
    public bool CheckTrixPass()
    {
        if (!IsInRows || !GameStore.InState("in_hand") || !GameStore.IsMyTurn() || GameStore.IsFakeTurn())
            return false;
        if (InvalidCards().PropertyValues().Any(isInvalid => !(bool)isInvalid))
            return false;
        GameStore.UpdateGameState(new JObject { ["action"] = "pass" });
        return true;
    }

    /// <summary>The turn has gone on, and no card has come: says so over whoever had none that fits.</summary>
    void TellPassed()
    {
        var seat = (int)GameStore.ReadOld("hs.player_turn", -1);
        if (
            seat >= 0
            && GameStore.InState("in_hand")
            && GameStore.WasInState("in_hand")
            // Nobody's turn follows a card that the player has just laid, ahead of the server.
            && (int)GameStore.Read("hs.player_turn", -1) >= 0
            && GameStore.HasChanged("hs.player_turn")
            && GameStore.GetStack($"stack_p_{seat}").Count == GameStore.GetOldStack($"stack_p_{seat}").Count
        )
            EmitActionBubble(I18n.TFixer("games.pass"), seat, "text");
    }

    /// <summary>The row that a card belongs to; a jack opens the next one. Empty for none.</summary>
    public string FindDestinationStack(int card) =>
        RowNames.FirstOrDefault(row =>
            GamesHelper.CardRank(card) == Jack
                ? GameStore.GetStack(row).Count == 0
                : GameStore.GetStack(row).FirstOrDefault() is { } first && GamesHelper.CardSuit(first) == GamesHelper.CardSuit(card)
        ) ?? "";

    static IEnumerable<string> RowNames => Enumerable.Range(0, CardRows.Count).Select(CardRows.NameOf);

    /// <summary>Each card of the hand with whether it may not be laid.</summary>
    static JObject InvalidForRows()
    {
        var invalid = new JObject();
        if (!GameStore.InState("in_hand") || !GameStore.IsMyTurn())
            return invalid;
        var next = RowNames.SelectMany(NextTo).ToHashSet();
        foreach (var card in GameStore.GetMyStack())
            invalid[card["id"].ToText()] = GamesHelper.CardRank(card) != Jack && !next.Contains((int)card["val"]!);
        return invalid;
    }

    /// <summary>What continues the row, below and above.</summary>
    static IEnumerable<int> NextTo(string row)
    {
        var laid = GameStore.GetStack(row).Select(card => (int)card["val"]!).ToList();
        if (laid.Count == 0)
            return [];
        var suit = GamesHelper.CardSuit(laid[0]);
        return new[] { laid.Min() - 1, laid.Max() + 1 }.Where(card => card >= 0 && GamesHelper.CardSuit(card) == suit);
    }

    void DropOnRow(JObject drop)
    {
        if (!dropRegex.IsMatch(drop["toStack"].ToText()))
            return;
        var (id, value) = (drop["id"].ToText(), (int)drop["val"]!);
        var row = FindDestinationStack(value);
        if (!GameStore.IsMyTurn() || (bool?)InvalidCards()[id] != false || row == "")
        {
            GameEventManager.TriggerEvent("change:gs:hs:stacks");
            return;
        }
        TakeFromOpenCards(drop);
        var from = drop["fromStack"].ToText();
        if (GameStore.GetStack(from).FirstOrDefault(other => other["id"].ToText() == id) is not { } card)
            return;

        drop["toStack"] = row;
        GameStore.MoveCard(value, from, row, null, isCardVal: true);
        GameStore.clientExec = true;
        GameStore.HandleMoveSounds([new JArray("move", from, row, value)]);
        card.Remove();
        var laid = GameStore.GetStack(row);
        if (laid.Count > 0 && (int)laid[^1]!["val"]! < value)
            laid.Add(card);
        else
            laid.Insert(0, card);
        GameStore.ChangeTurnAndTimeout();
    }
}
