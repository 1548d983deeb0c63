/*
 * Keeps one volume row for each other player with a voice participant. ShowPlayerSliders compares
 * who is present with voiceRows, destroys the rows of those who left and has MakeRow build the
 * missing ones; rows of those who stay are not touched. Moving a slider changes the volume at once
 * and notes it in playersVolumes under the player's id.
 */
using Quorzel.Interface;

namespace Quorzel;

// How loud each of the others is heard who talk at the table.
sealed partial class GameSettings
{
    /// <summary>Of the game's sounds, while players talk.</summary>
    const float LoudestBesideVoices = 0.25f;

    const int LoudestPlayer = 5;

    readonly Dictionary<long, int> playersVolumes = [];
    readonly Dictionary<VoiceParticipant, SceneObject> voiceRows = [];

    void ShowPlayerSliders()
    {
        // Only screen seats above 0 count, so the bottom seat gets no row. Each participant may
        // appear at one seat only, as ToDictionary throws on a repeated key.
        var present = Enumerable
            .Range(0, GameStore.GetNumPlayers())
            .Select(GameStore.MapIndexToUIIndex)
            .Where(static seat => seat > 0)
            .Select(seat => (Seat: seat, Participant: VoiceChatHelper.GetParticipant(seat)))
            .Where(entry => entry.Participant is not null)
            .ToDictionary(entry => entry.Participant!, entry => entry.Seat);
        // ToList completes the query before the loop removes entries from the dictionary it reads.
        foreach (var (gone, row) in voiceRows.Where(entry => !present.ContainsKey(entry.Key)).ToList())
        {
            row.Destroy();
            voiceRows.Remove(gone);
        }
        foreach (var (participant, seat) in present.Where(entry => !voiceRows.ContainsKey(entry.Key)))
            playerAudio.Children.Add(voiceRows[participant] = MakeRow(participant, seat));
        playerAudio.SetActive(voiceRows.Count > 0);
    }

    SceneObject MakeRow(VoiceParticipant participant, int seat)
    {
        // Id and seat are fixed when the row is made, and the listener below keeps using them.
        var id = GameStore.GetPlayerID(seat);
        var (name, slider) = (
            Theme.Body2_Bold.Label(Theme.Ivory),
            new ValueSlider("Volume")
            {
                Component =
                {
                    WholeNumbers = true,
                    Min = VoiceParticipant.Silent,
                    Max = LoudestPlayer,
                    Value = participant.LocalVolume,
                },
            }
        );
        name.Wraps = false;
        var row = OptionRow.Build("Voice", GameOptionAlignment.OneRow, slider, new Words("Name", name, atStart: true));
        // GetPlayer wants the real index, not the screen seat. Escaping makes markup in a login
        // show as plain text.
        RunTimeTextFixer.Fix(name, RichText.Escape((GameStore.GetPlayer(GameStore.MapIndexToRealIndex(seat))?["login"]).ToText()));
        // Added after Value was set above, so the starting volume does not count as a change.
        slider.Component.ValueChanged.AddListener(volume =>
        {
            RenderSaveButton();
            playersVolumes[id] = (int)volume;
            VoiceChatHelper.AdjustPlayerVolume(seat, volume);
        });
        return row;
    }
}
