using Newtonsoft.Json.Linq;

namespace Quorzel;

public sealed partial class SevenOfDiamondsPartner
{
    public override string ScoresPopup => "Prefabs/Popups/Games/SevenOfDiamondsPartner/SevenOfDiamondsScoresPopup";

    /// <summary>Who was the last to raise what the hand counts.</summary>
    public override JObject? PlayerHandInfo(int playerIndex) =>
        Multiplier > 1 && (int)GameStore.Read("multiplier_changed_by", -1) == playerIndex
            ? new() { ["hand_info"] = I18n.T(TermOf(Multiplier)) }
            : null;

    /// <summary>What a hand is called that counts so many times.</summary>
    internal static string TermOf(int multiplier) => multiplier == 2 ? "svndiamond.double" : "svndiamond.treble";

    public override JObject? PlayerHandScore(int playerIndex) => CountedScore(playerIndex);

    /// <summary>A cell for each side, with how the hand was raised and ended.</summary>
    public override List<List<JToken>> GetRoundScores() =>
        [
            .. (GameStore.Read("track_scores") ?? new JArray()).Select(hand =>
                (List<JToken>)
                    [
                        "",
                        .. hand[0]!.Select(score => new JObject
                        {
                            ["score"] = score,
                            ["multiplaier"] = hand[1],
                            ["sevenFinish"] = hand[3],
                        }),
                    ]
            ),
        ];
}
