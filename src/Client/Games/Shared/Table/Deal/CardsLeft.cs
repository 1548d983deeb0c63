using System.Globalization;

namespace Quorzel;

/// <summary>How many cards are still to be drawn.</summary>
sealed class CardsLeft : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:hs:player_turn"];

    public required CardCount cardsLeftText { get; init; }

    /// <summary>For the templates of games, which place it on the deck.</summary>
    public static SceneObject Build()
    {
        var count = new CardCount();
        return new SceneObject("CardsLeft") { Components = { new CardsLeft { cardsLeftText = count } }, Children = { count } };
    }

    public override void Change()
    {
        cardsLeftText.Text = GameStore.GetStack("stack_deck").Count.ToString(CultureInfo.InvariantCulture);
        cardsLeftText.Object.SetActive(GameStore.Exists("hs.stacks.stack_deck") && !GameStore.IsWaitingToStart());
    }
}
