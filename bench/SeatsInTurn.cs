/*
 * Measures four seats while the first player's clock runs, and again once no clock does. The
 * user's settings, the event bus and the game state are in place before the seats are built. Both
 * measurements use the same table, and only a change of the timeouts lies between them.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Bench;

/// <summary>Four players around a table: one is to move, so fast that the ring is drawn in each frame; then nobody is.</summary>
static class SeatsInTurn
{
    const int Frames = 100;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage();
        stage.Host.Load(typeof(State).Assembly);
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new MeApi
                {
                    user = new User { id = 1 },
                    user_settings = new UserSettings { new_player_turn = true },
                }
            )
        );
        Scenes.Place(new SceneObject("Bus") { Components = { new GameEventManager() } });
        // The turn belongs to player 0, whose timeout of 12 equals the play_timeout; the others
        // have false and so no clock.
        GameStore.SetGS(
            (JObject)
                Json.Parse(
                    """
                    {"id":1,"module":"Games::Vavader","state":"in_hand","num_players":4,"players_info":[{"id":1,"login":"a"},{"id":2,"login":"b"},{"id":3,"login":"c"},{"id":4,"login":"d"}],
                     "game_options":{"play_timeout":12},"state_tm_factor":1,"state_tm_constant":0,"timeouts":[12,false,false,false],"hs":{"player_turn":0}}
                    """
                ),
            silent: true
        );
        var table = new SceneObject("Table")
        {
            Components = { new Canvas(), new CanvasScaler() },
            Children =
            {
                new SceneObject("Cloth")
                {
                    Transform = { Size = new(912, 1190) },
                    Components = { new Image { Sprite = Resources.Load<Sprite>("Tables/green") } },
                },
            },
        };
        // Only seat 0 is built as playing, in line with the player_turn of 0 in the state above.
        // Moving the turn means changing both.
        for (var seat = 0; seat < 4; seat++)
            table.Children.Add(PlayerUI.Seat(seat, isPlaying: seat == 0));
        Scenes.Place(table);

        var turn = stage.Measure(Frames);
        yield return Costs.Line("A turn runs: whole frame", turn.UpdateAndLayout + turn.Drawing, "ms", 1);
        yield return Costs.Line("A turn runs: allocated", turn.Bytes, "bytes", Costs.StrayBytes);
        // Ends the turn by setting all four timeouts to false; player_turn remains 0. From here on
        // the clock gives no reason to lay out or draw, hence the limit of 0 below.
        GameStore.UpdateKeys(
            [new JArray("change", new JArray("timeouts"), new JArray(false, false, false, false))],
            silent: true,
            fromRecording: false
        );
        var rest = stage.Measure(Frames);
        yield return Costs.Line("Nobody's turn: layout and drawing", rest.Layout + rest.Drawing, "ms", 0);
    }
}
