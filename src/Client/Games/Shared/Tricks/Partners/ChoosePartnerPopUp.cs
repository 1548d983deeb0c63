/*
 * Lets the player name one partner with a single press. Build makes tiles for three others, Change
 * gives them their seats, and a press sends the seat to the game state and hides the popup. The
 * game's ID stays in chosenAt, so a later Change in the same game shows the refusal text.
 */
using Newtonsoft.Json.Linq;

[assembly: Template<Quorzel.ChoosePartnerPopUp>("Prefabs/Popups/Games/All/ChoosePartnerPopUp")]

namespace Quorzel;

/// <summary>Asks whom the player wants as partner.</summary>
sealed class ChoosePartnerPopUp : StateWidget, ITemplate
{
    const int Players = 4;

    protected override string[] events { get; } = ["change:gs:players_info"];

    public required PlayerTile[] playerButtons { get; init; }
    public required SceneObject refused { get; init; }

    /// <summary>Whoever is asked twice at a table was refused.</summary>
    long? chosenAt;

    public static SceneObject Build()
    {
        var players = PlayerTile.ForOthers(Players);
        var refused = TablePopup.Text("partners.refused");
        return QuestionPopup.Build(
            "ChoosePartnerPopUp",
            "partners.choose.title",
            new ChoosePartnerPopUp { playerButtons = players, refused = refused },
            refused,
            PlayerTile.Grid(players)
        );
    }

    public override void Change()
    {
        refused.SetActive(chosenAt is not null && chosenAt == GameStore.GameID);
        var (me, players) = (GameStore.GetMyIndex(), GameStore.GetNumPlayers());
        // Tile i gets the seat i + 1 places after the player, wrapping round: seat 2 of 4 sees 3,
        // 0 and 1. With three at the table the third tile is hidden.
        for (var i = 0; i < playerButtons.Length; i++)
        {
            playerButtons[i].Object.SetActive(i < players - 1);
            if (i < players - 1)
                playerButtons[i].Show((me + i + 1) % players);
        }
    }

    public void SendChoose(int seat)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "choose", ["partners"] = new JArray(seat) });
        chosenAt = GameStore.GameID;
        Object.SetActive(false);
    }

    protected override void WhenCreated()
    {
        // Seat is read at the press, not here, because Change may have given the tile another seat
        // by then.
        foreach (var player in playerButtons)
            player.Clicked.AddListener(() => SendChoose(player.Seat));
    }
}
