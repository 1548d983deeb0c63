using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

[Flags]
public enum ChosenFor
{
    None = 0,
    NewTable = 1,

    /// <summary>Before one is led to any table at once.</summary>
    PlayNow = 2,

    /// <summary>By its organizer. Its page tells what he has chosen.</summary>
    Competition = 4,
}

/// <summary>
/// Something that a game lets its players choose, by its key among the table's options: `new("final_score", 31, 41, 61)`,
/// or a switch, `new("closed_cards", true, false)`. Forms offer the values in this order, and pages tell the chosen one.
/// </summary>
public sealed record TableChoice(string Key, params JToken[] Values)
{
    /// <summary>Names it for players.</summary>
    public string Term { get; init; } = "game_option." + Key;

    /// <summary>The terms of the values, where they are no numbers.</summary>
    public string[]? Names { get; init; }

    /// <summary>Where it is offered.</summary>
    public ChosenFor For { get; init; } = ChosenFor.NewTable;

    /// <summary>What is chosen at first.</summary>
    public JToken Usual { get; init; } = Values[0];

    /// <summary>What a table gets that nobody has set up. None leaves it to the server.</summary>
    public JToken? Otherwise { get; init; }

    /// <summary>How many of what players read make one, such as seconds in a minute.</summary>
    public int Unit { get; init; } = 1;

    /// <summary>The server has a usual value of its own, so only what players choose is sent.</summary>
    public bool IsSentOnceChosen { get; init; }

    /// <summary>Every form begins with what the player has chosen last in any of them.</summary>
    public bool IsRemembered { get; init; }

    /// <summary>Each form says once that there is something new.</summary>
    public bool IsNew { get; init; }

    /// <summary>Means nothing where only one round is played.</summary>
    public bool IsForWholeGames { get; init; }

    /// <summary>On or off.</summary>
    public bool IsSwitch => Names is null && Usual.Type == JTokenType.Boolean;

    /// <summary>The place of what is chosen at first.</summary>
    public int UsualIndex => Math.Max(0, Array.IndexOf(Values, Usual));

    /// <summary>A value as players read it.</summary>
    public string TextOf(JToken value) =>
        Names is null
            ? ((int)value / Unit).Grouped()
            : I18n.T(Names[Array.IndexOf(Values, value) is >= 0 and var index ? index : UsualIndex]);
}
