namespace Quorzel;

/// <summary>Something to do once the player is signed in and home is up, at each pass through the splash screen.</summary>
[EnteredBy("Entry")]
public abstract class AfterSignIn
{
    public abstract void Run();
}
