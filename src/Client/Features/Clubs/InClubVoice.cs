namespace Quorzel;

/// <summary>The voice room on the screen of a club. Until it is there, none is.</summary>
public sealed partial class InClubVoice : Component
{
    static readonly PerRun<InClubVoice?> instance = new(() => null);

    [ReturnsAlive]
    public static InClubVoice? ins => instance.Value.OrNull();

    /// <summary>The player listens without being seen.</summary>
    public bool ghost { get; set; }
}
