using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables;

/// <summary>
/// What the creator of a table chose. A game asks for its own choices when it is made; whatever was left open, or
/// makes no sense, has its usual value.
/// </summary>
sealed class GameSetup
{
    const int UsualTimeout = 20, LongTimeout = 45;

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
    }

    public string Module { get; }

    public Random Random { get; }

    /// <summary>One round only.</summary>
    public bool Quick { get; init; }

    /// <summary>Players hear each other, which costs each a ticket.</summary>
    public bool HasVoiceChat { get; init; }

    /// <summary>How many positions an opponent looks at before a move, where he looks ahead.</summary>
    public int Foresight { get; set; } = LocalServerOptions.UsualForesight;

    /// <summary>The game is laid out to teach it to a newcomer.</summary>
    public bool IsLesson { get; init; }

    /// <summary>What the table was opened for, such as a round of a competition, as the feature knows it that has opened it.</summary>
    public object? Occasion { get; init; }

    public string Password { get; set; }

    public int MinLevel { get; set; }

    public int PlayTimeout { get; private set; }

    /// <summary>Who leaves before the end loses experience.</summary>
    public bool IsPunishable { get; }

    /// <summary>The creator sends nobody away.</summary>
    public bool KeepsSeats { get; }

    public bool HasFreeChat { get; }

    /// <summary>All that holds at the table, as the state's "game_options" tell it.</summary>
    public JObject Options { get; } = [];

    JObject Wishes => hasChosenSpeed ? Options : new(Options) { ["play_timeout"] = UsualTimeout };

    /// <summary>Whether whoever wished for one table would be content with the other.</summary>
    public bool IsLike(GameSetup other) =>
        !IsLesson && !other.IsLesson && (Module, Quick, HasVoiceChat, MinLevel) == (other.Module, other.Quick, other.HasVoiceChat, other.MinLevel) &&
        JToken.DeepEquals(Wishes, other.Wishes);

    /// <summary>What is played after it at the same table.</summary>
    public GameSetup AfterThis() => IsLesson ? new(Module, Random) : this;

    /// <summary>Chooses the time for a move, unless a player has.</summary>
    /// <param name="isUnhurried">Nobody is kept waiting, or there is much to think of.</param>
    public void FitSpeed(bool isUnhurried)
    {
        if (!hasChosenSpeed) Options["play_timeout"] = PlayTimeout = isUnhurried ? LongTimeout : UsualTimeout;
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

    static int Read(JToken? value, int usual, int lowest, int highest) =>
        value is JValue { Type: JTokenType.Integer or JTokenType.Float } number
            ? (int)Math.Clamp((double)number, lowest, highest)
            : usual;
}
