namespace Quorzel;

/// <summary>Forty cards with cups, swords, coins and clubs. The usual jacks are knights here, queens are kings, and aces ones.</summary>
sealed class RondaCards : CardDesign
{
    const int PerSuit = 13;

    static readonly string[] suits = ["cups", "swords", "coins", "clubs"];

    /// <summary>By the usual rank, from a two on. There is no eight, no nine and no king.</summary>
    static readonly string[] ranks = ["2", "3", "4", "5", "6", "7", "7", "7", "10", "11", "12", "12", "1"];

    public override string Back => "Cards/backs/pomegranate";

    public override string Face(int value, bool isClassic) =>
        $"Cards/ronda/{suits[value % Faces / PerSuit]}-{ranks[value % Faces % PerSuit]}";
}
