/*
 * Shows the lists of events and treasure hunts, and the screen of an event close to its end. Show
 * scripts the web so that the built list loads its rows from a JSON answer. OutOfHearts instead
 * puts its data into the store by a dispatch, and needs the web only for pictures. Both set the
 * scripted answer before building a template, and both end up on screen through Place.
 */
using System.Text;
using Newtonsoft.Json;
using Quorzel.Interface;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.TreasureHunts;

[assembly: Samples<EventSamples>]

namespace Quorzel.Look;

/// <summary>The elder lists, which no screen leads to, and the end of an event.</summary>
sealed class EventSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["events_list"] = () => Show("GameEvents/GameEventsList"),
            ["hunts_list"] = () => Show("TreasureHunt/TreasureHuntList"),
            ["event_ends"] = OutOfHearts,
        };

    /// <summary>In the last minutes of an event with a ranking.</summary>
    static void OutOfHearts()
    {
        // Read once, so that the start a day ago and the end in nine minutes are measured from the
        // same moment.
        var now = Time.UtcNow;
        ((ScriptedWeb)GameHost.Current.Platform.Web).Answer = request =>
            new(200, SamplePictures.Draw(request.Address.AbsolutePath.Trim('/')), []);
        var screen = Resources.Load<Template>("Scenes/InEvent")!.Build();
        screen.Transform.Fill();
        Place(screen);
        // Runs a frame between placing the screen and the dispatch, so the screen is already live
        // when the event and its user arrive as a change of state.
        GameHost.Current.Frame();
        UniduxWrapper.Dispatch(
            GameEventReducer.ActionCreator.UpdateCurrentGameEventAndEventUser(
                new()
                {
                    id = 1,
                    name = "Caravan",
                    game_module = "Vavader",
                    num_seats = 4,
                    num_levels = 6,
                    initial_lives = 3,
                    max_revivals = 2,
                    revival_cost = 300,
                    has_leaderboard = true,
                    banner_image = SamplePictures.Address("Covers/lanterns"),
                    starts_at = now.AddDays(-1),
                    ends_at = now.AddMinutes(9),
                },
                new()
                {
                    id = 1,
                    game_event_id = 1,
                    wins = 2,
                    progressive_ads_details = new() { max_views = 3, current_views = 1 },
                }
            )
        );
    }

    /// <summary>
    /// One answer serves both templates, as it carries the events and the hunts side by side; each
    /// list can take the key it needs.
    /// </summary>
    static void Show(string template)
    {
        var now = Time.UtcNow;
        // The member names become the JSON keys, so renaming one changes the answer. All times
        // hang on now, which keeps the first event running, the second five hours from its start
        // and the third a day past its end, whenever the sample is opened.
        var answer = new
        {
            game_events = new MinGameEvent[]
            {
                new()
                {
                    id = 1,
                    index_image = SamplePictures.Address("Covers/caravan"),
                    starts_at = now.AddDays(-1),
                    ends_at = now.AddDays(2),
                    num_levels = 10,
                    current_event_user = new() { wins = 4, lives = 2 },
                },
                new()
                {
                    id = 2,
                    index_image = SamplePictures.Address("Covers/lanterns"),
                    starts_at = now.AddHours(5),
                    ends_at = now.AddDays(3),
                    num_levels = 6,
                },
                new()
                {
                    id = 3,
                    index_image = SamplePictures.Address("Covers/mosaic"),
                    starts_at = now.AddDays(-6),
                    ends_at = now.AddDays(-1),
                    num_levels = 6,
                    state = "ended",
                },
            },
            competition_roads = new MiniTreasureHunt[]
            {
                new()
                {
                    // The first hunt is running and has a user at level 2 of 7; the second has yet
                    // to start and has no user.
                    id = 1,
                    index_image = SamplePictures.Address("Covers/caravan"),
                    starts_at = now.AddDays(-1),
                    ends_at = now.AddDays(2),
                    competition_road_user = new() { level = 2, number_of_levels = 7 },
                },
                new()
                {
                    id = 2,
                    index_image = SamplePictures.Address("Covers/lanterns"),
                    starts_at = now.AddHours(5),
                    ends_at = now.AddDays(3),
                },
            },
        };
        ((ScriptedWeb)GameHost.Current.Platform.Web).Answer = request =>
            request.Address.Host == "pictures.example"
                ? new(200, SamplePictures.Draw(request.Address.AbsolutePath.Trim('/')), [])
                : new(200, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(answer)), []);
        // Comes after the answer is set, since the list may ask for its rows as soon as it is
        // built or placed. Requests to the picture host get a drawing named by their path, and all
        // others get the JSON.
        Place(Resources.Load<Template>(template)!.Build());
    }

    /// <summary>
    /// A template has no canvas of its own here, so it is wrapped in a new screen object that
    /// brings the canvas and its upright scaling.
    /// </summary>
    static void Place(SceneObject shown) =>
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), UprightCanvas.Scaler() }, Children = { shown } });
}
