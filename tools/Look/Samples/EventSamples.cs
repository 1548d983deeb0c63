using System.Text;
using Newtonsoft.Json;
using Quorzel.Interface;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.TreasureHunts;

[assembly: Samples<EventSamples>]

namespace Quorzel.Look;

/// <summary>The elder lists, which no screen leads to.</summary>
sealed class EventSamples : ISamples
{
    public static Dictionary<string, Action> All => new()
    {
        ["events_list"] = () => Show("GameEvents/GameEventsList"),
        ["hunts_list"] = () => Show("TreasureHunt/TreasureHuntList"),
    };

    static void Show(string template)
    {
        var now = Time.UtcNow;
        var answer = new
        {
            game_events = new MinGameEvent[]
            {
                new() { id = 1, index_image = SamplePictures.Address("Covers/caravan"), starts_at = now.AddDays(-1), ends_at = now.AddDays(2), num_levels = 10, current_event_user = new() { wins = 4, lives = 2 } },
                new() { id = 2, index_image = SamplePictures.Address("Covers/lanterns"), starts_at = now.AddHours(5), ends_at = now.AddDays(3), num_levels = 6 },
                new() { id = 3, index_image = SamplePictures.Address("Covers/mosaic"), starts_at = now.AddDays(-6), ends_at = now.AddDays(-1), num_levels = 6, state = "ended" },
            },
            competition_roads = new MiniTreasureHunt[]
            {
                new() { id = 1, index_image = SamplePictures.Address("Covers/caravan"), starts_at = now.AddDays(-1), ends_at = now.AddDays(2), competition_road_user = new() { level = 2, number_of_levels = 7 } },
                new() { id = 2, index_image = SamplePictures.Address("Covers/lanterns"), starts_at = now.AddHours(5), ends_at = now.AddDays(3) },
            },
        };
        ((ScriptedWeb)GameHost.Current.Platform.Web).Answer = request => request.Address.Host == "pictures.example"
            ? new(200, SamplePictures.Draw(request.Address.AbsolutePath.Trim('/')), [])
            : new(200, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(answer)), []);
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), UprightCanvas.Scaler() }, Children = { Resources.Load<Template>(template)!.Build() } });
    }
}
