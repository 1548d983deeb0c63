/*
 * Measures frame times while a card effect charges, strikes and shakes the table. Run first fills
 * the stores with a signed-in user and a four-player hand, and only then builds the table that
 * shows them. The effects are created next, ahead of the measured frames, and the frame callback
 * drives them through three equal rounds. Both figures come from that one measurement.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Games.SpecialMoments;
using Quorzel.Models;

namespace Quorzel.Bench;

/// <summary>A card is charged, and then hits the table with all its effects, while the table shakes.</summary>
static class MomentAtTable
{
    /// <summary>
    /// The hit falls in the middle of a round: frames 0 to 89 charge, frame 90 strikes, and 91 to
    /// 179 leave time for the effects. Hits has to stay below Round, or no frame would ever strike.
    /// </summary>
    const int Round = 180,
        Hits = 90;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(width: 1080, height: 1620);
        stage.Host.Load(typeof(State).Assembly);
        Resources.Register(typeof(State).Assembly);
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
        Scenes.Place(new SceneObject("Bus") { Components = { new GameEventManager() } });
        // Deals 52 ids in blocks of 13. Seat 0 gets ids 0 to 12 with the values 0, 4 and so on up
        // to 48; seat 1 gets ids 13 to 25, each with the value -1, as do the other two seats.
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
        var table = new SceneObject("Table")
        {
            Children =
            {
                GameTable.Build(),
                Quorzel.CardTable.Build(new TarneebStacker(), open => new TarneebCircleStacker { stackPVSortingController1 = open }),
            },
        };
        table.Transform.Fill();
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() }, Children = { table } });
        SpecialMomentEffect[] Make(params string[] places) =>
            [
                .. places.Select(place =>
                {
                    var effect = Resources.Load<Template>("SpecialMoments/fireworks/" + place)!.Create(table);
                    effect.Add(new SortingGroup { SortingLayer = SortingLayer.ParticlesInGame, SortsAtRoot = true });
                    return effect.Add(new SpecialMomentEffect());
                }),
            ];
        var charging = Make(SpecialMomentsHelper.ChargingKey)[0];
        var (onCard, onTable) = (
            Make(SpecialMomentsHelper.CardKey)[0],
            Make(SpecialMomentsHelper.TableKey, SpecialMomentsHelper.PlayerAreaKey, SpecialMomentsHelper.PlayerAvatarKey)
        );

        var costs = stage.Measure(3 * Round, frame =>
        {
            // Without a first card that has an object there is nothing to play the effect on, so
            // the whole frame is left out.
            if (CardsController.ins!.allCards.FirstOrDefault()?.Object is not { } card)
                return;
            if (frame % Round == 0)
                charging.Play(card);
            // The fill climbs from 0 to 89/90 in the last charging frame. Without the cast the
            // integer division would give 0 throughout.
            if (frame % Round < Hits)
                charging.Frame!.UpdateFill(frame % Round / (float)Hits);
            if (frame % Round != Hits)
                return;
            charging.Stop();
            onCard.Play(card);
            foreach (var effect in onTable)
                effect.Play(table);
            SpecialMomentsHelper.ShakeTable(0.4f);
        });
        yield return Costs.Line("A moment charges, hits and shakes: 95 of 100 frames", costs.Longest(0.95), "ms", 16);
        yield return Costs.Line("A moment charges, hits and shakes: longest frame", costs.Longest(1), "ms", 16);
    }
}
