/*
 * Plays emotes in a grid of every listed name, or raises one for each player at an opened table.
 * Both ways wait for the addressables to be initialised, and the actions start them without
 * awaiting the end.
 */
using Quorzel.Interface;
using Quorzel.Look;

[assembly: Samples<EmoteSamples>]

namespace Quorzel.Look;

/// <summary>Emotes as they move: at their senders' seats, and all at once.</summary>
sealed class EmoteSamples : ISamples
{
    /// <summary>
    /// Order matters: Send counts from index 5, so four players get Joy, Camel, Tortoise and Cat,
    /// and more than seven would run past the end.
    /// </summary>
    static readonly string[] all =
    [
        "Happy",
        "Sad",
        "SmileWithTeeth",
        "Angry",
        "Confused",
        "Joy",
        "Camel",
        "Tortoise",
        "Cat",
        "Coffee",
        "Bead",
        "Drum",
    ];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["emotes"] = () => ShowAll().Forget(),
            ["emotes_at_seats"] = () => Send(new TableSample()).Forget(),
            ["emotes_at_wide_table"] = () => Send(new TableSample { Module = "Brazilian", IsWide = true }).Forget(),
            ["emotes_at_summary"] = () => Send(new TableSample { State = """{"state":"after_hands"}""" }).Forget(),
        };

    static async Task ShowAll()
    {
        await AddressableHelper.InitializeAsync();
        var grid = ReadingGrid.Of(3, new(300), Theme.Space.BetweenTargets);
        var deck = new SceneObject("Deck") { Components = { grid } };
        deck.Transform.Fill(Theme.Space.Inside);
        foreach (var _ in all)
            deck.Children.Add(new EmotePicture(300));
        Scenes.Find("LightBoxCanvas")!.Children.Add(deck);
        // Pairs faces with names by position, which works because one picture was added per name.
        foreach (var (emote, name) in deck.GetAllInChildren<EmoteFace>().Zip(all))
        {
            emote.Show(name);
            emote.Play();
        }
    }

    static async Task Send(TableSample table)
    {
        await AddressableHelper.InitializeAsync();
        table.Open();
        // Only the summary state waits, frame by frame, until the first player's place exists;
        // other tables go straight on.
        while (GameStore.InState("after_hands") && Scenes.FindWithTag("SummaryPlayer0") is null)
            await Wait.NextFrame;
        foreach (var (player, i) in GameStore.Read("players_info")!.Select((player, i) => (player, i)))
            SharedEvents.OnEmoteEmit.Raise(new(all[5 + i], (long)player["id"]!));
    }
}
