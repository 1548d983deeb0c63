namespace Quorzel;

/// <summary>Brings a table onto the screen.</summary>
public sealed partial class LoadGame : Component
{
    static readonly PerRun<bool> tableExists = new(() => false);

    /// <summary>The table has been created.</summary>
    public static bool isLoaded
    {
        get => tableExists.Value;
        set => tableExists.Value = value;
    }
}
