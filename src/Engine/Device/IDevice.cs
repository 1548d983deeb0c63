namespace Quorzel.Engine;

public enum Reachability { NotReachable, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork }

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

    /// <summary>Opens an address with the program that the system has for it. Callers decide which addresses may be opened.</summary>
    void Open(Uri address);

    /// <summary>Lets the player choose a picture of his own. None if he thinks better of it.</summary>
    Task<PickedFile?> PickPicture();
}

/// <param name="Content">Empty if it cannot be read, or is far too large for a picture.</param>
public sealed record PickedFile(string Path, byte[] Content);
