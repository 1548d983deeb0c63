using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>For testers: chooses the cards that each seat is dealt, one seat after the other.</summary>
sealed partial class GamesCardsTesting : Component
{
    const int MostCards = 20;

    static readonly PerRun<Wishes> wishes = new(() => new());

    readonly List<(int Card, CardButton Tile)> chosen = [];
    int maxCardsPerPlayer;

    /// <summary>The cards of each seat, in the order in which they were chosen.</summary>
    public static JObject playersCards => wishes.Value.Cards;

    public void NextPlayer()
    {
        var (players, wished) = (GameStore.GetNumPlayers(), wishes.Value);
        if (wished.Seat < players && chosen.Count > 0)
        {
            playersCards[wished.Seat.ToString(CultureInfo.InvariantCulture)] = new JArray(chosen.Select(choice => choice.Card));
            foreach (var (_, tile) in chosen)
                tile.Object.Destroy();
            chosen.Clear();
        }
        wished.Seat++;
        if (wished.Seat < players)
            Refresh();
        else
            Send();
    }

    public void Send()
    {
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = "start",
                ["cards_to_deal"] = new JArray(playersCards.Properties().Select(seat => new JObject(seat))),
                ["source"] = GameStore.Source,
            }
        );
        // The next game begins with the first seat again.
        wishes.Value = new();
        PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");
    }

    protected override void WhenStarted()
    {
        maxCardsPerPlayer = (int)GameStore.Read("cards_per_player", MostCards);
        var taken = playersCards.PropertyValues().SelectMany(cards => cards).Select(card => (int)card).ToHashSet();
        for (var card = 0; card < (GameStore.gameModule?.NumOfCards ?? 0); card++)
            if (!taken.Contains(card))
                Offer(card);
        lastButton.Object.SetActive(playersCards.Count > 0);
        Refresh();
    }

    void Offer(int card)
    {
        var tile = new CardButton(CardGrid.CardWidth, card);
        tile.Clicked.Add(() => Choose(card, tile));
        grid.Children.Add(tile);
    }

    void Choose(int card, CardButton tile)
    {
        if (!tile.IsChosen && chosen.Count == maxCardsPerPlayer)
            return;
        tile.IsChosen = !tile.IsChosen;
        if (tile.IsChosen)
            chosen.Add((card, tile));
        else
            chosen.Remove((card, tile));
        Refresh();
    }

    void Refresh()
    {
        startButton.Interactable = chosen.Count == 0 && playersCards.Count > 0;
        playerText.Text = string.Create(CultureInfo.InvariantCulture, $"Player #{wishes.Value.Seat}");
        cardsText.Text = string.Create(CultureInfo.InvariantCulture, $"Cards Selected : {chosen.Count} / {maxCardsPerPlayer}");
    }

    /// <summary>Outlives the popup, until it is sent.</summary>
    sealed class Wishes
    {
        public JObject Cards { get; } = [];

        public int Seat { get; set; }
    }
}
