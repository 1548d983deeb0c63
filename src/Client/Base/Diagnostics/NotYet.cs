namespace Quorzel;

/// <summary>Stands where a feature will be called that is still to be built.</summary>
static partial class NotYet
{
    public static void Say(string what) => Log.InfoOnce($"{what} is not there yet");
}
