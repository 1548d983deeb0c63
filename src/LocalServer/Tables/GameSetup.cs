using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>
/// What the creator of a table chose. A game asks for its own choices when it is made; whatever was left open, or
/// makes no sense, has its usual value.
/// </summary>
sealed class GameSetup
{
    const int UsualTimeout = 20,
        LongTimeout = 45;

    /// <summary>The games that two can play, each with a partner played by the server.</summary>
    public static readonly string[] Partnered = ["Vavader"];

    readonly JObject chosen;
    bool hasChosenSpeed;

    public GameSetup(string module, Random random, JObject? chosen = null)
    {
        this.chosen = chosen ?? [];
        Module = module;
        Random = random;
        Password = this.chosen["password"] is JValue { Value: string password } ? password : "";
        MinLevel = Read(this.chosen["by_level"], 1, 1, 1000);
        PlayTimeout = Number("play_timeout", UsualTimeout, 3, 300);
        hasChosenSpeed = Chosen("play_timeout") is not null;
        IsPunishable = Flag("punishable");
        KeepsSeats = Flag("no_kick_or_reseat", usual: true);
        HasFreeChat = Flag("free_chat");
        HasVoiceChat = Flag("voice_chat");
        HasComputerPartners = Flag("with_ai_partnering") && Partnered.Contains(module);
        Club = Read(this.chosen["group_id"], 0, 0, int.MaxValue);
        if (Club == 0)
            return;
        Options["group"] = new JObject { ["id"] = Club };
        IsInClubChat = (bool?)this.chosen["send_to_chat"] == true;
    }

    public string Module { get; }

    public Random Random { get; }

    /// <summary>One round only.</summary>
    public bool Quick { get; init; }

    /// <summary>Players hear each other, which costs each a ticket.</summary>
    public bool HasVoiceChat { get; init; }

    /// <summary>Half of the seats are for partners whom the players choose.</summary>
    public bool HasComputerPartners { get; }

    /// <summary>How many positions an opponent looks at before a move, where he looks ahead.</summary>
    public int Foresight { get; set; } = LocalServerOptions.UsualForesight;

    /// <summary>The game is laid out to teach it to a newcomer.</summary>
    public bool IsLesson => Wanted is not null;

    /// <summary>What the newcomer has asked for, and plays after his lesson.</summary>
    public GameSetup? Wanted { get; init; }

    /// <summary>What the table was opened for, such as a round of a competition, as the feature knows it that has opened it.</summary>
    public object? Occasion { get; init; }

    /// <summary>Whom each seat is kept for, at a table that opens at an appointed time. Null where anybody may sit anywhere.</summary>
    public IReadOnlyList<Account>? Places { get; init; }

    /// <summary>How long the game lasts at most, where its rules leave that open.</summary>
    public TimeSpan? Length { get; init; }

    /// <summary>For each seat, how many tricks more than usual the computer bids there.</summary>
    public IReadOnlyList<int>? Boldness { get; init; }

    public string Password { get; set; }

    public int MinLevel { get; set; }

    public int PlayTimeout { get; private set; }

    /// <summary>Who leaves before the end loses experience.</summary>
    public bool IsPunishable { get; }

    /// <summary>The creator sends nobody away.</summary>
    public bool KeepsSeats { get; }

    public bool HasFreeChat { get; }

    /// <summary>Whose members it is for; 0 where anybody may come.</summary>
    public int Club { get; }

    /// <summary>The club's chat leads there.</summary>
    public bool IsInClubChat { get; }

    /// <summary>All that holds at the table, as the state's "game_options" tell it.</summary>
    public JObject Options { get; } = [];

    JObject Wishes => hasChosenSpeed ? Options : new(Options) { ["play_timeout"] = UsualTimeout };

    /// <summary>Whether whoever wished for one table would be content with the other.</summary>
    public bool IsLike(GameSetup other) =>
        !IsLesson
        && !other.IsLesson
        && (Module, Quick, HasVoiceChat, MinLevel) == (other.Module, other.Quick, other.HasVoiceChat, other.MinLevel)
        && JToken.DeepEquals(Wishes, other.Wishes);

    /// <summary>What is played after it at the same table.</summary>
    public GameSetup AfterThis() => Wanted ?? this;

    /// <summary>Chooses the time for a move, unless a player has.</summary>
    /// <param name="isUnhurried">Nobody is kept waiting, or there is much to think of.</param>
    public void FitSpeed(bool isUnhurried)
    {
        if (!hasChosenSpeed)
            Options["play_timeout"] = PlayTimeout = isUnhurried ? LongTimeout : UsualTimeout;
    }

    public void ChangeSpeed(int playTimeout)
    {
        hasChosenSpeed = true;
        Options["play_timeout"] = PlayTimeout = playTimeout;
    }

    /// <summary>The number of players: one of those that the game knows, the first being the usual one.</summary>
    public int Players(params int[] known)
    {
        var wanted = Read(Chosen("num_players"), known[0], 0, 100);
        var players = known.Contains(wanted) ? wanted : known[0];
        Options["num_players"] = players;
        return players;
    }

    public int Number(string name, int usual, int lowest, int highest)
    {
        var number = Read(Chosen(name), usual, lowest, highest);
        Options[name] = number;
        return number;
    }

    public bool Flag(string name, bool usual = false)
    {
        // Some switches travel as text.
        var on = Chosen(name) switch
        {
            JValue { Value: bool value } => value,
            JValue { Value: string text } => bool.TryParse(text, out var value) ? value : usual,
            _ => usual,
        };
        Options[name] = on;
        return on;
    }

    // Some choices stand among the options of the game, others beside them.
    JToken? Chosen(string name) => (chosen["game_options"] as JObject)?[name] ?? chosen[name];

    // Forms send numbers as text.
    static int Read(JToken? value, int usual, int lowest, int highest) =>
        value switch
        {
            JValue { Type: JTokenType.Integer or JTokenType.Float } number => (int)Math.Clamp((double)number, lowest, highest),
            JValue { Value: string text } when double.TryParse(text, CultureInfo.InvariantCulture, out var number) => (int)
                Math.Clamp(number, lowest, highest),
            _ => usual,
        };
}
