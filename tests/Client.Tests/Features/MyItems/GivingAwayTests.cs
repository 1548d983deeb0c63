/*
 * Sends copies of one item from a player's inventory to a friend, by clicking through the popups
 * against a server started for the test. InitializeAsync sets the stage: the server, the player's
 * client, a second client for the friend, and then the friendship, as the friend has to be among
 * the players to choose from. Both tests call Open to get to that choice and go on with CellOf and
 * Find. What the popups report is checked against HeldByFriend, which asks the server as the
 * friend.
 */
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.MyItems;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.MyItems;

/// <summary>A player has something three times, and gives it to a friend.</summary>
public sealed class GivingAwayTests : IAsyncLifetime
{
    const string Popup = MyItemsHelper.SendingPopup;
    const int Asked = 3,
        Seat = 1104;

    /// <summary>
    /// These are null only until InitializeAsync has run. xUnit makes a new instance for each test
    /// and runs it first, so the tests share no server.
    /// </summary>
    LocalServerHost server = null!;
    PlayingHost host = null!;
    TestClient friend = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(FastServer.Usual);
        host = new PlayingHost(server, new(), language: "English");
        host.ComeHome();
        friend = new(server.Address);
        Wait(friend.SignIn("another"));
        // The request comes from the friend's side, so the player's client must have heard of it
        // before SetRelation can answer it.
        Wait(friend.Post("/en/coplayers/transition", new() { ["id"] = "1001", ["state"] = Asked }));
        host.Until(() => CoplayersHelper.GetCoplayer(1002) is not null, "the request");
        CoplayersHelper.SetRelation(1002, CoplayersHelper.FRIENDS);
        host.Until(() => CoplayersHelper.IsCoplayer(1002), "the friendship");
    }

    public async Task DisposeAsync()
    {
        host.Dispose();
        friend.Dispose();
        await server.DisposeAsync();
    }

    /// <summary>
    /// A task that fails or is cancelled never meets this condition, so it cannot pass for
    /// finished.
    /// </summary>
    void Wait(Task task) => host.Until(() => task.IsCompletedSuccessfully, "the friend", 30);

    void Open()
    {
        MyItemsLBHelper.OpenMyItemsPopup();
        host.Until(() => Scenes.Find("seat_color") is { IsActive: true }, "the category");
        host.Click("seat_color");
        CategoryItem? tile = null;
        // The condition itself assigns the tile, so it is set once the wait has succeeded. Tiles
        // without a loaded item are passed over.
        host.Until(
            () =>
                (
                    tile = Scenes
                        .FindAll<CategoryItem>()
                        .FirstOrDefault(static tile => tile.LoadedItem is not null && tile.Data.ids is { Length: 3 })
                )
                    is not null,
            "the three of them"
        );
        host.Click(tile!.Object);
        host.Until(() => tile.activeState, "the choice");
        host.Click("Send");
        host.Until(() => PopupsScheduler.ContainsPopup(Popup), "the choice of players");
        host.Until(() => Scenes.FindAll<SharingCell>().Any(static cell => cell.Object.IsActive), "the friend");
    }

    /// <summary>
    /// Looks inside the sending popup only, since the inventory has a "Send" of its own, which Open
    /// clicks. The popup must be open.
    /// </summary>
    SceneObject Find(string name) => PopupsScheduler.GetPopupFromList(Popup)!.SceneObject!.FindDeepChild(name)!;

    SceneObject CellOf(string login) =>
        Scenes
            .FindAll<SharingCell>()
            .Single(cell =>
                cell.Object.IsActive && cell.login.Object.GetInChildren<Label>()!.Text.Contains(login, StringComparison.Ordinal)
            )
            .Object;

    /// <summary>
    /// Counts entries rather than amounts, so each copy given has to show up as an entry of its
    /// own.
    /// </summary>
    int HeldByFriend()
    {
        var (_, answer) = host.Await(friend.Post("items/my_items", method: "GET"), "his items", 30);
        return answer["my_items"]!.Count(static item => (int)item["item_id"]! == Seat);
    }

    [Fact]
    public void A_friend_gets_as_many_as_the_player_says_and_no_more_than_there_are()
    {
        host.Frames();
        var before = HeldByFriend();
        Open();
        host.Click(CellOf("Guest1002"));
        host.Click(Find("Next"));
        // One is chosen to begin with, so this makes two and leaves 1 of 3. The next two clicks
        // reach three and are held there, and Less goes back to two.
        host.Click(Find("More"));
        Assert.Equal("1 of 3 left", Find("ItemCount").Get<Label>()!.Text);
        host.Click(Find("More"));
        host.Click(Find("More"));
        host.Click(Find("Less"));
        host.Click(Find("Send"));
        host.Click("Confirm");
        host.Until(() => PopupsScheduler.ContainsPopup("bulk_send_done"), "the good news");
        Assert.Equal(before + 2, HeldByFriend());
        Assert.False(PopupsScheduler.ContainsPopup(Popup));
        host.Until(() => Scenes.FindAll<CategoryItem>().Any(static tile => tile.Data is { item_id: Seat, ids.Length: 1 }), "what is left");
    }

    [Fact]
    public void What_the_server_refuses_stays_where_it_was()
    {
        host.Frames();
        var before = HeldByFriend();
        Open();
        host.Click(CellOf("Guest1002"));
        host.Click(Find("Next"));
        // Set up just before sending, after the friend's items were counted.
        server.Control.Fail("my_items/bulk_send_items", 422, """{"error": {"msg": "It is over"}}""");
        host.Click(Find("Send"));
        host.Click("Confirm");
        host.Until(() => PopupsScheduler.ContainsPopup("bulk_send_fail"), "the bad news");
        Assert.Equal(before, HeldByFriend());
        host.Until(() => Scenes.FindAll<CategoryItem>().Any(static tile => tile.Data is { item_id: Seat, ids.Length: 3 }), "all three");
    }
}
