namespace Quorzel;

/// <summary>Names under which routines of several folders are stopped together.</summary>
static class RoutineGroups
{
    /// <summary>Ends with the table.</summary>
    public const string Table = "GameCoroutines";
}
