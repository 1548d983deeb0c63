/*
 * Names the phases a table's State is set to and compared with; a game may add its own, as
 * TawlaGame does.
 */
namespace Quorzel.LocalServer.Tables;

static class TableState
{
    public const string Waiting = "new_game";
    public const string ChoosingPartners = "ai_selecting";
    public const string Dealing = "hand_more";
    public const string Playing = "in_hand";
    public const string BetweenHands = "between_hands";
    public const string Over = "after_hands";
    public const string Paused = "paused";
    public const string Closed = "dead";
}
