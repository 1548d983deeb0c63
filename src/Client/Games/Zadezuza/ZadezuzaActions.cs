using Newtonsoft.Json.Linq;
using Quorzel.Games.Cards;

namespace Quorzel.Games.Zadezuza;

/// <summary>What a player does.</summary>
static class ZadezuzaActions
{
    public static void PlayCard(int id, int myIndex) =>
        GameStore.MoveCard(id, CardsHelper.PlayerStackId(myIndex), CardsHelper.FireStackId, extraArgs: null, isCardVal: false);

    public static void MovePawn(int pawnId, int steps) => Send("move_pawn", pawnId, steps);

    /// <summary>Splits a seven: the first marble takes what the second one leaves.</summary>
    public static void MoveTwoPawns(int firstPawnId, int secondPawnId, int secondPawnSteps) =>
        Send("move_pawn", firstPawnId, new JObject { ["steps"] = secondPawnSteps, ["id"] = secondPawnId });

    public static void SummonPawn(int pawnId) => Send("down", pawnId, null);

    public static void Switch(int pawnId, int otherPawnId) => Send("switch", pawnId, otherPawnId);

    public static void BurnNextPlayersCard() =>
        GameStore.UpdateGameState(new JObject { ["action"] = "burn_next", ["source"] = GameStore.Source });

    static void Send(string action, int pawn, JToken? steps) =>
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = action,
                ["pawn"] = pawn,
                ["steps"] = steps,
                ["source"] = GameStore.Source,
            }
        );
}
