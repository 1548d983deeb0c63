namespace Quorzel;

/// <summary>The names of the screens from the first to the one on display, and which of those left can be reached again.</summary>
sealed class ScreenStack
{
    const string Start = "Splash", Home = "Home", Competitions = "AllCompetitions", Settings = "Settings";

    readonly List<string> names = [Start];
    readonly List<string> tabs = ["Store", "AllGames", "Clubs", "AllEvents", Competitions, "Zirovav"];

    public IReadOnlyList<string> Names => names;

    public string Top => names[^1];

    public static bool IsGame(string name) => name.StartsWith("InGame", StringComparison.Ordinal);

    public bool Contains(string name) => names.Contains(name);

    public bool IsTab(string name) => tabs.Contains(name);

    /// <summary>The competitions are a screen like others from now on.</summary>
    public void ForgetCompetitionsTab() => tabs.Remove(Competitions);

    public void Reset()
    {
        names.Clear();
        names.Add(Start);
    }

    public void Remove(Predicate<string> matches) => names.RemoveAll(matches);

    /// <summary>Home stands for the competitions while they lie below the top.</summary>
    public string Resolve(string name) => name == Home && names.IndexOf(Competitions) is >= 0 and var at && at < names.Count - 1 ? Competitions : name;

    public Change Enter(string name)
    {
        var leavesForGood = false;
        var at = names.IndexOf(name);
        if (at >= 0)
        {
            names.RemoveRange(at + 1, names.Count - at - 1);
        }
        else if (IsGame(Top) && IsGame(name))
        {
            names[^1] = name;
        }
        else
        {
            if (Top == Settings)
                leavesForGood = names.Remove(Settings);
            names.Add(name);
        }
        if (name != Home && !IsTab(name))
            return new(leavesForGood, null);

        string[] kept = names.Contains(Competitions) ? [Home, Competitions, name] : [Home, name];
        names.Clear();
        names.AddRange(kept.Distinct());
        return new(leavesForGood, kept);
    }

    /// <param name="LeavesForGood">The screen left is not to be kept.</param>
    /// <param name="Kept">The only parked screens that can still be reached; none if all of them can.</param>
    public readonly record struct Change(bool LeavesForGood, IReadOnlyList<string>? Kept);
}
