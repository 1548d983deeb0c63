namespace Quorzel;

/// <summary>Asks for the password of a table.</summary>
public sealed partial class PasswordWarningPopUp : Component
{
    static readonly PerRun<(long Game, int Seat)> wanted = new(() => default);

    /// <summary>The table.</summary>
    public static long gid
    {
        get => wanted.Value.Game;
        set => wanted.Value = wanted.Value with { Game = value };
    }

    /// <summary>The screen seat that the player has chosen.</summary>
    public static int index
    {
        get => wanted.Value.Seat;
        set => wanted.Value = wanted.Value with { Seat = value };
    }
}
