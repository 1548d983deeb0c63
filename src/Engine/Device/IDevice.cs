namespace Quorzel.Engine;

public enum Reachability
{
    NotReachable,
    ReachableViaCarrierDataNetwork,
    ReachableViaLocalAreaNetwork,
}

/// <summary>What the application asks of the machine that it runs on.</summary>
public interface IDevice
{
    /// <summary>At least three pieces joined by dots, the third being the edition.</summary>
    string ApplicationIdentifier { get; }

    string ApplicationVersion { get; }

    /// <summary>Names this installation, the same at every start. Nobody can guess it, and whoever knows it is let into the player's account.</summary>
    string UniqueIdentifier { get; }

    /// <summary>The language of the system by its English name, such as "Arabic".</summary>
    string Language { get; }

    Reachability Reachability { get; }

    MachineFacts Machine { get; }

    /// <summary>Opens an address with the program that the system has for it. Callers decide which addresses may be opened.</summary>
    void Open(Uri address);

    /// <summary>Lets the player choose a picture of his own. None if he thinks better of it.</summary>
    /// <exception cref="NotSupportedException">The system has no way to show its files.</exception>
    Task<PickedFile?> PickPicture();

    /// <summary>Lets the player choose where to keep a picture.</summary>
    /// <param name="name">Of the file, unless he chooses another.</param>
    /// <returns>False if he thinks better of it.</returns>
    /// <exception cref="NotSupportedException">The system has no way to show its files.</exception>
    /// <exception cref="IOException">It cannot be written there.</exception>
    Task<bool> SavePicture(string name, byte[] png);
}
