using System.Numerics;

namespace Quorzel.Games.Cards;

/// <summary>Takes cards from the dealer.</summary>
public interface IDealingReceiver
{
    /// <summary>Cards that this one deals come from there.</summary>
    Vector3 Position { get; }

    /// <summary>In the state.</summary>
    string StackName { get; }

    /// <summary>The real seat; what lies on the table has numbers above those of the players.</summary>
    int RealIndex { get; }

    /// <param name="cards">All that have come so far.</param>
    void ReceiveCards(CardInfo[] cards);
}
