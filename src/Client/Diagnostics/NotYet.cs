namespace Quorzel;

/// <summary>Stands where a feature will be called that is still to be built.</summary>
static class NotYet
{
    public static void Say(string what) => Log.WarnOnce($"{what} is not there yet");
}
