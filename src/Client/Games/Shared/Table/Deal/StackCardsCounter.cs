using System.Globalization;

namespace Quorzel;

/// <summary>How many cards lie in a stack.</summary>
sealed class StackCardsCounter : Stacker
{
    /// <summary>Always, but for none.</summary>
    public const int Always = -1;

    public required CardCount cards_count { get; init; }

    /// <summary>Only fewer are told.</summary>
    public int minimumCountToShow { get; init; } = Always;

    /// <summary>The name of the stack object, which belongs to a screen seat.</summary>
    public required string stackName { get; init; }

    /// <summary>For the templates of games, which place it on the stack.</summary>
    public static SceneObject Build(string stackName, int minimumCountToShow = Always)
    {
        var count = new CardCount();
        return new SceneObject("CardsCounter")
        {
            Components =
            {
                new StackCardsCounter
                {
                    cards_count = count,
                    stackName = stackName,
                    minimumCountToShow = minimumCountToShow,
                },
            },
            Children = { count },
        };
    }

    public override void Change()
    {
        if (stackName == "" || GameStore.gameModule is not { } game || !GameStore.Exists("num_players"))
            return;
        var cards = game.GetStackCards(stackName, GameStore.MapStackNameToRealStackName(stackName)).Count;
        var isTold = cards > 0 && (minimumCountToShow == Always || cards < minimumCountToShow);
        cards_count.Text = isTold ? cards.ToString(CultureInfo.InvariantCulture) : "";
    }
}
