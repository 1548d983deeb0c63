namespace Quorzel;

/// <summary>The splash screen's work: from a cold start to the home screen.</summary>
public sealed partial class LoadUser : Component
{
    static readonly PerRun<bool> createdInThisRun = new(() => false);

    /// <summary>This run has created the player.</summary>
    public static bool isNewUser
    {
        get => createdInThisRun.Value;
        set => createdInThisRun.Value = value;
    }
}
