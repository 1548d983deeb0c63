/*
 * Plays Hand Russian through the client's own buttons and cards against a local server. The long
 * test repeats one pass, in which it goes down, adds a card to a meld or finishes the turn, until
 * the game is over or enough has been seen. The shorter tests start from a known deal made by
 * SitDownWithMelds, or write another player's meld straight into GameStore. Button and Fitting
 * tell the tests what can be done at the moment, and both give null when there is nothing.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Games.Cards;
using Quorzel.Games.HandRussian;
using Quorzel.LocalServer;
using Quorzel.Rules.Cards;

namespace Quorzel.Client.Tests.Games;

/// <summary>Hand Russian by mouse, from home to the summary.</summary>
public sealed class HandRussianTableTests : PlayedTable
{
    private protected override LocalServerOptions ServerOptions => ForTesters;

    [Theory]
    [InlineData(2, "Arabic")]
    [InlineData(4, "English")]
    public void A_game_is_played_by_mouse_to_its_summary(int players, string language)
    {
        using var host = SitDown("HandRussian", language, new() { ["num_players"] = players });
        StorageHelper.ES3_Save("HandRussianHint", 1);
        var (isReloaded, added, explained) = (false, 0, 0);
        // turn counts passes through the loop, not turns of the game: an explanation or going down
        // takes a pass as well. After 25 passes the loop goes on only for as long as no card has
        // been added to a meld.
        for (var turn = 0; !GameStore.InState("after_hands") && (turn < 25 || added == 0); turn++)
        {
            host.Until(() => GameStore.InState("after_hands") || Button("FinishTurn", "DrawCard", "Pass") is not null, "the turn", 120);
            host.Seconds(0.5);
            // The explanation covers the table and has to be closed before anything else. It is
            // counted, because it may come just once, even though the table is reloaded later.
            if (Scenes.FindFirst<RussianOnBoarding>() is not null)
            {
                host.Seconds(3);
                host.Click("Continue");
                explained++;
                continue;
            }
            if (turn == 0)
                TapOnce(host, Scenes.FindFirst<RussianCardsController>()!.CardsInRows.First()[^1]);
            // Done once, after some passes, so that the picture to be compared has a game under
            // way in it.
            if (turn > 8 && !isReloaded)
            {
                isReloaded = true;
                TablePicture.AssertSameAfterReload(host, "On the player's turn");
            }
            // The order of these branches matters: going down comes first because Fitting finds
            // nothing before it, and the turn is finished only when no card can be added.
            if (Button("GoDown") is { } goDown)
            {
                host.Click(goDown);
                host.Seconds(0.5);
                // The popup doesn't have to come; without it the click on the button was all there
                // was to do.
                if (Scenes.Find("GoDownPopUp(Clone)") is { } popup)
                    host.Click(popup.FindDeepChild("GoDown")!);
            }
            else if (Fitting() is var (card, row, column))
            {
                // Neither the next card nor the lower row covers that corner.
                var bounds = card.Object.Get<Collider>()!.Bounds;
                host.Press(Camera.WorldToScreen(new(bounds.Min.X + 0.2f, bounds.Max.Y - 0.2f, 0)));
                host.DragTo(
                    Camera.WorldToScreen(RussianLocalGridHandler.Instance.Transform.ToWorld(new(RussianGrid.PlaceOf(row, column), 0)))
                );
                host.Release();
                added++;
            }
            else if (Button("FinishTurn", "DrawCard", "Pass") is { } button)
            {
                // Melds are found where their cards lie side by side.
                host.Click(Button(turn % 2 == 0 ? "SortBySuit" : "SortByRank")!);
                // Sorting may have brought a meld together. The next pass then goes down with it,
                // instead of ending the turn here. Even passes sort by suit and odd ones by rank,
                // so that both kinds of meld get their chance.
                if (Button("GoDown") is not null)
                    continue;
                host.Click(button);
            }
            host.Seconds(0.5);
        }
        // The loop can stop in the middle of a game, and the summary comes only after its end.
        EndGame(host);
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 60);
        Assert.True(added > 0);
        Assert.Equal(1, explained);
        // Exactly two requests for the whole state are allowed in the game with its one reload; a
        // third would mean that the client had lost track.
        Assert.Equal(2, Server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    [Fact]
    public void Of_several_melds_one_may_be_kept()
    {
        using var host = SitDownWithMelds();
        host.Click(Button("GoDown")!);
        // The click takes the meld out of the choice. Of the 14 cards dealt 11 remain, so the
        // three were laid and the four were kept.
        host.ClickIn(GoDownPopUp.Id, "Meld");
        host.ClickIn(GoDownPopUp.Id, "GoDown");
        host.Until(() => GamesHelper.IWentDown(), "the server to take the other");
        Assert.Equal(11, GameStore.GetMyStack().Count);
    }

    [Fact]
    public void A_card_that_can_t_be_laid_keeps_its_place_in_the_hand()
    {
        using var host = SitDownWithMelds();
        var before = Rows();
        // From the lower row it crosses the upper one.
        var bounds = Scenes.FindFirst<RussianCardsController>()!.CardsInRows.First()[1].Object.Get<Collider>()!.Bounds;
        host.Press(Camera.WorldToScreen(new(bounds.Min.X + 0.2f, bounds.Min.Y + 0.2f, 0)));
        host.DragTo(Camera.WorldToScreen(RussianLocalGridHandler.Instance.Transform.Position));
        host.Release();
        // Drawing brings a new hand from the server, 14 cards and one more, which would show if
        // the failed drag had upset the order.
        host.Click(Button("DrawCard")!);
        host.Until(() => GameStore.GetMyStack().Count == 15, "another card", 10);
        host.Seconds(0.5);
        // The new card may stand at the end of a row, so each row is compared only as far as it
        // reached before.
        Assert.All(Rows().Zip(before), static rows => Assert.Equal(rows.Second, rows.First.Take(rows.Second.Length)));

        // Copies the values into arrays, so that what was read before the drag can't change with
        // the table.
        static int[][] Rows() =>
            [.. Scenes.FindFirst<RussianCardsController>()!.CardsInRows.Select(row => row.Select(card => card.Card.Value).ToArray())];
    }

    [Fact]
    public void A_meld_that_another_player_lays_is_marked_for_a_moment_and_heard()
    {
        using var host = SitDown("HandRussian", "English", new() { ["num_players"] = 2 });
        host.Until(() => Button("SortBySuit") is not null && GameStore.IsMyTurn(), "the turn", 120);
        var held = GameStore.GetMyStack().Select(card => (int)card["val"]!).ToHashSet();
        int[] ids = [.. GameStore.GetStack("stack_deck").Take(3).Select(card => (int)card["id"]!)];
        // Looks for three values in a row of which the player holds none, so that no card seems to
        // be there twice. With 0 and 4 in the hand it finds 1, for 1, 2 and 3. The start is at
        // most 10, which makes 12 the highest value.
        var free = Enumerable.Range(0, 11).First(value => !held.Overlaps([value, value + 1, value + 2]));
        var meld = new JArray(ids.Select((id, place) => new JObject { ["id"] = id, ["val"] = free + place }));
        // The three cards leave the deck in the same update that lays them on the table, so no
        // card is in two stacks at any time. They keep their ids from the deck and get the values
        // chosen above.
        GameStore.UpdateKeys(
            [
                new JArray(
                    "change",
                    new JArray("hs", "stacks", "stack_deck"),
                    new JObject { ["contains_new"] = new JArray(GameStore.GetStack("stack_deck").Skip(3)) }
                ),
                new JArray("change", new JArray("hs", "stacks", "stack_ontable_0"), new JObject { ["contains_new"] = meld }),
            ],
            silent: true,
            fromRecording: false
        );
        host.Until(() => SoundManager.IsPlaying("RussianHand/tanzeel"), "the meld to be heard");
        // To be checked as soon as the sound is heard, since the marks go away by themselves.
        Assert.All(ids, id => Assert.True(IsMarked(id)));
        host.Until(() => !ids.Any(IsMarked), "the marks to go");

        static bool IsMarked(int id) => CardsManager.GetCard(id).Card.miniMask.Object.ActiveSelf;
    }

    /// <summary>Four of one suit in a row, three of another, and nothing else that fits.</summary>
    PlayingHost SitDownWithMelds()
    {
        var host = new PlayingHost(Server, new MemoryDisk(), small: true);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("HandRussian");
        new VavaderPlayer(host).SitDown();
        // Deals to seat 0 by hand: 1 to 4 and 15 to 17 are the two melds, and the other seven
        // cards belong to neither.
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = "start",
                ["cards_to_deal"] = new JArray(new JObject { ["0"] = new JArray(1, 2, 3, 4, 15, 16, 17, 26, 32, 34, 36, 45, 47, 49) }),
            }
        );
        host.Until(() => Button("SortBySuit") is not null && GameStore.IsMyTurn(), "the turn", 120);
        // The button for going down is awaited only after sorting, which puts the cards of a meld
        // side by side.
        host.Click(Button("SortBySuit")!);
        host.Until(() => Button("GoDown") is not null, "the melds");
        return host;
    }

    /// <summary>
    /// Gives the first of the names whose button can be clicked now, so the order of the names is
    /// an order of preference. Null means that none can, or that the buttons aren't on the table at
    /// all.
    /// </summary>
    static SceneObject? Button(params string[] names) =>
        names
            .Select(name => Scenes.Find("RussianButtons")?.Find(name))
            .FirstOrDefault(button => button != null && button.IsActive && button.Get<QuorzelGenericButton>()!.interactable);

    /// <summary>A card of the hand that belongs to a meld on the grid, and the last card of that.</summary>
    static (PlayableCard, int, int)? Fitting()
    {
        // Cards can be added to melds only by a player who has gone down.
        if (!GamesHelper.IWentDown())
            return null;
        var grid = RussianLocalGridHandler.Instance.CurrentState;
        // Tries each card of the hand on the last place of each group, End - 1 because End lies
        // one past it, and takes the first that leaves the grid valid.
        foreach (var card in PlayableCardsController.Instance!.CardsInRows.SelectMany(row => row))
        {
            if (
                grid.Groups.FirstOrDefault(group =>
                    grid.Join([new Card(card.Card.Value)], group.Row, group.End - 1) is { IsValid: true }
                ) is
                { } found
            )
                return (card, found.Row, found.End - 1);
        }
        return null;
    }
}
