/*
 * Puts a player into a second game while his competition is starting, and checks the call that
 * brings him back to his seat. It must leave the table's buttons free, ask before he leaves the
 * running game, and vanish once he sits in the competition. The question can also go away by
 * itself, when the server reports that there is no active game left.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Notifications;

public class TableCallTests : PlayerAtHome
{
    private protected override LocalServerOptions Options => FastServer.Options();

    [Theory]
    [InlineData(540, 810)]
    [InlineData(1600, 900)]
    public void In_the_middle_of_another_game_it_covers_no_button_and_leads_to_the_seat(int width, int height)
    {
        Host.Window.Resize(new(width, height));
        var competition = new JObject { ["rapid_competition_id"] = 1, ["payment_method"] = "tokens" };
        // Joining comes first, so that the call is already there when the other game begins.
        OurWebSocket.Instance!.Send("matchmaking", "join", ["rapid_competitions", "Vavader", competition]);
        Host.Until(() => Scenes.FindFirst<TableCall>() != null, "the call", 60);
        OurWebSocket.Instance.Send("engine", "play_now", [0, "Trix", new JObject()]);
        Host.Until(() => GameStore.IAmPlaying() && Scenes.FindFirst<GameUIController>() != null, "another table", 20);
        Host.Seconds(2);

        // Each button is tested at its own position, in a tall window and in a wide one. Only hits
        // that belong to the call count; other objects may lie there.
        var call = Scenes.Find("Call")!;
        foreach (var name in new[] { "Menu", "Talk", "Buttons" })
            Assert.All(Scenes.FindFirst<TableDesign>()!.Frame.Find(name)!.GetAllInChildren<Button>(), button =>
                Assert.DoesNotContain(HitTest.All(Camera.WorldToScreen(button.Transform.Position)), hit => hit.Object.IsChildOf(call))
            );
        Host.Click(call);
        Host.Until(() => PopupsScheduler.ContainsPopup(PunishableGamePopUp.Id), "the question");
        // An empty list takes the question back but must leave the call standing, as the same
        // object is clicked again right after.
        Server.Control.Push(["mergeUser", new JObject { ["comps_with_active_games"] = new JArray() }]);
        Host.Until(() => !PopupsScheduler.ContainsPopup(PunishableGamePopUp.Id), "nothing to leave for");
        Host.Click(call);
        Host.ClickIn(PunishableGamePopUp.Id, "LeaveGame");
        Host.Until(() => GameStore.IsCompetition() && GameStore.IAmPlaying(), "his seat", 20);
        Host.Until(() => Scenes.FindFirst<TableCall>() == null, "the call to end", 1);
    }
}
