/*
 * Measures cards in motion in two separate scenes, each on its own stage. Glide fills a pool with
 * 160 cards and keeps sending them to new places, to see what their update costs and allocates.
 * Deal builds a table for four from a stored game, then clears and deals the same hands over and
 * over. The store, the camera and the event manager are set up before that table is built.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Bench;

/// <summary>The largest deck glides from place to place; then a table of four is dealt again and again.</summary>
static class CardsInPlay
{
    /// <summary>
    /// 160 cards fill the grid in Glide exactly: 16 columns and 10 rows.
    /// </summary>
    const int Deck = 160,
        Frames = 600,
        BetweenDeals = 100;

    public static IEnumerable<string> Run() => [.. Glide(), .. Deal()];

    static List<string> Glide()
    {
        using var stage = new Stage();
        stage.Host.Load(typeof(State).Assembly);
        Scenes.Place(new SceneObject("Pool") { Components = { new BigPool() } });
        var costs = stage.Measure(Frames, frame =>
        {
            // New targets come every 30 frames. Card 37 goes to x = 37 % 16 - 8 = -3 and y = 37 /
            // 16 - 5 = -3, and in the next turn to y = -2, so each turn has a way to go.
            if (frame % 30 != 0)
                return;
            foreach (var card in CardsController.ins!.allCards)
                card.CardPositioning.MoveToPos(new Vector3(card.ID % 16 - 8, card.ID / 16 - 5 + frame / 30 % 2, 0), 0.1f);
        });
        // Bytes leaves out the twentieth of the frames that allocated most and averages the rest,
        // so the limit of 0 holds only if none of the rest allocated anything.
        return
        [
            Costs.Line("160 gliding cards, update", costs.Update, "ms", 1),
            Costs.Line("160 gliding cards, allocated", costs.Bytes, "bytes", 0),
        ];
    }

    static List<string> Deal()
    {
        using var stage = new Stage();
        stage.Host.Load(typeof(State).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new MeApi
                {
                    user = new User
                    {
                        id = 1,
                        default_card_back = new() { asset_name = "card_back_night" },
                    },
                    user_settings = new UserSettings { new_ingame_cards_stacker = true },
                }
            )
        );
        Camera.HalfHeight = 11.25f;
        Scenes.Place(new SceneObject("Bus") { Components = { new GameEventManager() } });
        // Thirteen cards a seat, with ids running on: seat 2 holds 26 to 38. Only seat 0 has
        // values, id × 4; the others have -1.
        var hands = Enumerable
            .Range(0, 4)
            .Select(seat =>
                $$""" "stack_p_{{seat}}":{"contains_new":[{{string.Join(',', Enumerable.Range(13 * seat, 13).Select(id => $$"""{"id":{{id}},"val":{{(seat == 0 ? id * 4 : -1)}}}"""))}}]} """
            );
        GameStore.SetGS(
            (JObject)
                Json.Parse(
                    $$"""
                    {"id":1,"module":"Games::Vavader","state":"in_hand","num_players":4,"players_info":[{"id":1},{"id":2},{"id":3},{"id":4}],"hs":{"player_turn":1,"stacks":{ {{string.Join(
                        ',',
                        hands
                    )}} } } }
                    """
                ),
            silent: true
        );
        Scenes.Place(
            new SceneObject("Table")
            {
                Components = { new Canvas(), new CanvasScaler() },
                Children =
                {
                    GameTable.Build(),
                    Quorzel.CardTable.Build(new TarneebStacker(), open => new TarneebCircleStacker { stackPVSortingController1 = open }),
                },
            }
        );
        // Every hundred frames the cards are reset, and two frames later the event for changed
        // stacks is raised. The stored hands stay the same, so each deal has the same work to do.
        var costs = stage.Measure(Frames, frame =>
        {
            if (frame % BetweenDeals == 0)
                CardsController.ins!.ResetCards();
            else if (frame % BetweenDeals == 2)
                GameEventManager.TriggerEvent("change:gs:hs:stacks");
        });
        return [Costs.Line("A deal: 95 of 100 frames", costs.Longest(0.95), "ms", 16)];
    }

    /// <summary>
    /// Overrides nothing but the number of cards, so that the pool is as large as the grid in Glide
    /// needs.
    /// </summary>
    sealed class BigPool : CardsController
    {
        public override int GetCardsCount() => Deck;
    }
}
