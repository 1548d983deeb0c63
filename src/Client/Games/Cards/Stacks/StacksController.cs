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

    public Transform?[] GetStacks()
    {
        if (defaultStacks.Length > 0)
            defaultStacks[0] = GameStore.IAmPlaying() ? my_stack_0 : stack_p_0;
        return GameStore.recording ? recordingStacks : defaultStacks;
    }

    public void EnableStacks() => NotYet.Say("Switching stacks");
}
