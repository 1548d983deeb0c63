using Newtonsoft.Json;

namespace Quorzel;

/// <summary>Shows the stacks that players, watchers or a recording need.</summary>
public sealed partial class StacksController : Component
{
    /// <summary>The player's own hand.</summary>
    public Transform? my_stack_0 { get; set; }

    /// <summary>The hand at the bottom as a watcher sees it.</summary>
    public Transform? stack_p_0 { get; set; }

    /// <summary>By screen seat; the first is set to the hand in use.</summary>
    public Transform?[] defaultStacks { get; set; } = [];

    public Transform?[] recordingStacks { get; set; } = [];

    Transform? HandInUse => GameStore.IAmPlaying() ? my_stack_0 : stack_p_0;

    public Transform? GetStack0() => GameStore.recording ? recordingStacks.FirstOrDefault() : HandInUse;

    public Transform?[] GetStacks()
    {
        if (defaultStacks.Length > 0)
            defaultStacks[0] = HandInUse;
        return GameStore.recording ? recordingStacks : defaultStacks;
    }

    public void EnableStacks()
    {
        var isRecording = GameStore.recording;
        GetStacks();
        // Both hands would draw the same cards.
        foreach (var hand in (Transform?[])[my_stack_0, stack_p_0])
            hand?.Object.SetActive(!isRecording && hand == HandInUse);
        Show(defaultStacks, !isRecording);
        Show(recordingStacks, isRecording);
        if (!isRecording && !GameStore.IAmPlaying() && SignedIn.User is null)
        {
            Analytics.Log($"Id: {GameStore.GameID}");
            Analytics.Log($"Players: {GameStore.Read("players_info")?.ToString(Formatting.None)}");
            Analytics.LogException(new InvalidOperationException("Player watching own game"));
        }
    }

    public void DisableStacks()
    {
        GetStacks();
        Show([my_stack_0, stack_p_0, .. defaultStacks, .. recordingStacks], false);
    }

    static void Show(Transform?[] stacks, bool isShown)
    {
        foreach (var stack in stacks)
            stack?.Object.SetActive(isShown);
    }
}
