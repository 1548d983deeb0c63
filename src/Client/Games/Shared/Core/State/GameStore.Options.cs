using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// What the table allows, and which of its buttons show.
public static partial class GameStore
{
    public static bool IsVoiceGame() => Flag("voice_chat");

    public static bool IsMicrophoneOn() => Flag("mic_enabled");

    public static bool IsWhatsappGame() => Flag("whatsapp");

    public static bool AllowPausing() => Flag("allow_pausing");

    public static bool HasFreeChat() => Flag("free_chat");

    public static bool HasQuickChat() => Flag("simple_chat");

    public static bool HasSpecialMoment() => Exists("special_moment");

    /// <summary>The player came from the game before.</summary>
    public static bool IsPlayAgain() => IAmPlaying() && Read("join-source").ToText() == "play_again";

    public static bool HasMaxRounds() => (int)Read("num_rounds", "0") != 0;

    public static int GetMaxRounds() => (int)Read("num_rounds", "1");

    /// <summary>The round as players count it. States begin with 0 or with 1.</summary>
    public static int GetCurrentRound() =>
        Math.Clamp((int)Read("round", 0) + 1 - (gameModule?.FirstRound ?? 0), 1, Math.Max(1, GetMaxRounds()));

    /// <summary>The term of a warning to those who want to leave.</summary>
    public static string GetLeavingMessageTerm() => Read("leaving_msg").ToText();

    /// <summary>What the creator may change at the table.</summary>
    public static JArray ChangeableParams() => Read("changeable_params") as JArray ?? [];

    /// <summary>The options for playing the competition again.</summary>
    public static JToken? HaveNewCompetition() => Read("competition_replay_options");

    public static List<string?>? GetCurrentAnimations() => Read("animations")?.Select(animation => (string?)animation["type"]).ToList();

    public static bool IsChatButtonHide() => IsGameRanked();

    public static bool IsBurgerMenuHide() => IsGameRanked();

    public static bool IsInviteButtonHide() => IsGameRanked();

    public static bool IsLeaveButtonHide() => IsGameRanked();

    public static bool IsMoreButtonHide() => IsGameRanked();

    public static bool ShouldShowInviteButton() => IAmPlaying() && !IsCompetition() && !IsEventGame() && !IsPowerEventGame();

    public static bool ShouldShowLeaverAd() =>
        !isPrivateGame() && !IsQuickGame() && !IsCompetition() && !IsEventGame() && !IsPowerEventGame() && !IsGroupGame();

    public static bool ShouldShowAd() =>
        SignedIn.User?.IsZorva() != true
        && !IsCompetition()
        && !IsZozura()
        && !IsVoiceGame()
        && !IsEventGame()
        && !IsPowerEventGame()
        && SignedIn.Settings is { show_summary_ad: true };
}
