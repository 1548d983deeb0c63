namespace Quorzel;

/// <summary>The names of the screens from the first to the one on display, and which of those left can be reached again.</summary>
sealed class ScreenStack
{
    const string Start = "Splash",
        Home = "Home",
        Competitions = "AllCompetitions",
        Settings = "Settings";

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

    /// <summary>The side that a screen enters from when another is left: 1 where the text leads to, −1 where it begins.</summary>
    public int SideOf(string left, string entered)
    {
        var (from, to) = (PlaceOf(left), PlaceOf(entered));
        if (from == 0)
            return 1;
        if (from == to)
            return entered == Home ? 1 : -1;
        return to > from ? 1 : -1;
    }

    public void Remove(Predicate<string> matches) => names.RemoveAll(matches);

    /// <summary>Home stands for the competitions while they lie below the top.</summary>
    public string Resolve(string name) =>
        name == Home && names.IndexOf(Competitions) is >= 0 and var at && at < names.Count - 1 ? Competitions : name;

    /// <param name="isOver">No way leads back to the screen on display.</param>
    public Change Enter(string name, bool isOver = false)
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
            if (isOver || Top == Settings)
                leavesForGood = names.Remove(Top);
            names.Add(name);
        }
        if (name != Home && !IsTab(name))
            return new(leavesForGood, null);

        string[] kept = names.Contains(Competitions) ? [Home, Competitions, name] : [Home, name];
        names.Clear();
        names.AddRange(kept.Distinct());
        return new(leavesForGood, kept);
    }

    /// <summary>Places of the tabs along the bar, 0 for other screens; the competitions share home's.</summary>
    int PlaceOf(string name) =>
        name switch
        {
            "Store" => 1,
            "AllGames" => 2,
            Home => 3,
            Competitions when IsTab(Competitions) => 3,
            "Clubs" => 4,
            "AllEvents" => 5,
            _ => 0,
        };

    /// <param name="LeavesForGood">The screen left is not to be kept.</param>
    /// <param name="Kept">The only parked screens that can still be reached; none if all of them can.</param>
    public readonly record struct Change(bool LeavesForGood, IReadOnlyList<string>? Kept);
}
