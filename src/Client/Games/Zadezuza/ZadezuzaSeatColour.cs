/*
 * Shows the marble colour of the player at one place on the screen and switches the turn ring on
 * and off. Build creates the pictures and hands the same objects to the widget, so that Change can
 * update them from the state.
 */
using Quorzel.Interface;

namespace Quorzel.Games.Zadezuza;

/// <summary>Shows at a player's picture which marbles are whose; a ring runs round it while that player's time runs.</summary>
sealed class ZadezuzaSeatColour : StateWidget
{
    const float Size = 56,
        Ring = 66;

    protected override string[] events { get; } = ["change:gs", "change:gs:hs:player_turn", "change:gs:timeouts"];

    public required int Index { get; init; }

    public required Image Marble { get; init; }

    public required SceneObject Turn { get; init; }

    public static SceneObject Build(int screenSeat)
    {
        var marble = new Image { TakesRays = false };
        var ring = new TurnRing
        {
            Color = Theme.BrassLight,
            Width = 5,
            TakesRays = false,
        };
        // Starts hidden; Change shows it once that seat has time running. The ring is both the
        // picture and what the progress bar works on.
        var turn = new SceneObject("Turn")
        {
            ActiveSelf = false,
            Transform = { Size = new(Ring) },
            Components =
            {
                ring,
                new Mernas.ProgressBar { circleImg = ring },
            },
        };
        return new("Colour")
        {
            Components =
            {
                new ZadezuzaSeatColour
                {
                    Index = screenSeat,
                    Marble = marble,
                    Turn = turn,
                },
            },
            Children =
            {
                new SceneObject("Marble") { Transform = { Size = new(Size) }, Components = { marble } },
                turn,
            },
        };
    }

    public override void Change()
    {
        // Index counts places on the screen, while colours and timeouts go by the real seat, so it
        // is mapped first. -1 stands for no seat, also before the number of players is known.
        var seat = GameStore.Exists("num_players") ? GameStore.MapIndexToRealIndex(Index) : -1;
        // Two players leave two seats out.
        Marble.Object.SetActive(seat >= 0);
        if (seat < 0)
            return;
        Marble.Sprite = Resources.Load<Sprite>("Zadezuza/marble-" + ZadezuzaTable.Colours[seat]);
        Turn.SetActive(GameStore.GetTimeout(seat) > 0);
    }
}
