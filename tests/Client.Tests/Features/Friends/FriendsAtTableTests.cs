/*
 * Seats a player at a table of the local server and checks how friends are invited: one request
 * however often the button is pressed, and no offer of those who already play there.
 */
using Quorzel.Client.Tests.Games;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Friends;

public sealed class FriendsAtTableTests : PlayerAtHome
{
    /// <summary>
    /// The delay of 0.2 seconds leaves the first invitation unanswered while the button is pressed
    /// again.
    /// </summary>
    private protected override LocalServerOptions Options =>
        base.Options with
        {
            AnswerDelay = TimeSpan.FromSeconds(0.2),
            DealsAfter = null,
        };

    [Fact]
    public void A_friend_is_asked_to_the_table_once_however_fast_the_button_is_pressed()
    {
        Host.Frames();
        new VavaderPlayer(Host).SitDown();
        SocialViewManager.ToggleSocialView(true, false);
        FriendsSearchButtonRenderer? invite = null;
        Host.Until(
            () => (invite = Scenes.FindAll<FriendsSearchButtonRenderer>().Find(button => button.Object.IsActive)) != null,
            "a friend who may be asked"
        );
        Host.Seconds(1);
        Host.Click(invite!.Object);
        Host.ClickAgain();
        Host.Until(() => PopupsScheduler.ContainsPopup("game_invite"), "the word of it");
        Host.Seconds(1);
        // Counted in the server's log, since the popup alone would not reveal a second request.
        Assert.Single(Server.Log.Entries, entry => entry.Name.EndsWith("invite_to_game", StringComparison.Ordinal));

        PopupsScheduler.DismissAll();
        GamesHelper.InviteToGame(whatsapp: false);
        long[] offered = [.. Scenes.FindFirst<SharingPopUp>()!.friendsList.Grid.Data.Select(item => item.Player.Id)];
        // Needed because the next check would also pass on an empty list.
        Assert.NotEmpty(offered);
        Assert.DoesNotContain(offered, GameStore.IsPlaying);
    }
}
