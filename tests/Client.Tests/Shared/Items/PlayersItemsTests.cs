/*
 * Runs a client against a scripted web to check how the items named in a user record become known.
 * One update names two tickets and a worn item, the scripted answer describes only some of them,
 * and a listener that counts tickets is called again once it is in. A later update must not lead
 * to a second request.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Pictures;

namespace Quorzel.Client.Tests.Items;

public class PlayersItemsTests
{
    [Fact]
    public void Tickets_and_worn_items_are_known_soon_after_the_record_names_them()
    {
        var device = new PictureWeb();
        device.Web.Answer = _ => ScriptedWeb.Text("""{"items": [{"id": 5, "item_version": 2}, {"id": 6, "item_version": 1}]}""");
        using var host = device.Start();
        List<int> counts = [];
        SettingsReducer.On(Scenes.Place(new SceneObject("Badge") { Components = { new Image() } }).Get<Image>()!, _ =>
            counts.Add(GameItemsHelper.NumberOfAvailableTickets(SignedIn.User?.competition_tickets))
        );

        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new()
                    {
                        id = 1,
                        competition_tickets =
                        [
                            new()
                            {
                                id = 5,
                                item_version = 2,
                                count = 3,
                            },
                            new() { id = 9, count = 1 },
                        ],
                        active_custom_items = """{"6": {"version": 1}}""",
                    },
                    user_settings = new(),
                }
            )
        );
        // Ticket 5 brings its count of 3. Ticket 9 has a count of 1, but the answer holds no such
        // item, so the number is 3 and not 4.
        host.Until(() => counts[^1] == 3, "the listeners to be called again");

        Assert.True(StorageHelper.TryGetCachedItem(6, out _));
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateBio("The ticket 9 is no more, and not asked for each time"));
        // The record still names 9, for which nothing came, yet the change of the bio asks for
        // nothing.
        Assert.Single(device.Web.Asked);
        // One request carries both kinds: the tickets in the order of the record, then 6, a key of
        // active_custom_items.
        Assert.Equal(
            [5, 9, 6],
            JObject.Parse(device.Web.Asked[0].Body is { } body ? System.Text.Encoding.UTF8.GetString(body) : "{}")["id"]!.Values<int>()
        );
    }
}
