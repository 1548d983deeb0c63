using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The way to the support desk, for players in good standing and for banned ones.</summary>
public static class HelpshiftHelper
{
    static readonly PerRun<ISupportDesk> desk = new(() => new HelpPages());
    static readonly PerRun<bool> installed = new(() => false);

    /// <summary>A push of the desk that comes before this has to wait.</summary>
    public static bool IsInstalled => installed.Value;

    internal static ISupportDesk Desk
    {
        get => desk.Value;
        set => desk.Value = value;
    }

    static JObject? Banned => UniduxWrapper.State.GetState<GlobalState>().responseBannedUser;

    /// <summary>Sets the desk up, once a run; after that it only logs in.</summary>
    public static void Init(bool bannedUser)
    {
        if (IsInstalled)
        {
            LoginUser(false);
            return;
        }
        installed.Value = true;
        Desk.Install(GetHSConfig(bannedUser));
        Desk.RequestUnreadCount(count => UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateHelpShiftMessagesCount(count)));
        Desk.SetLanguage(I18n.Locale());
        I18n.Spoken.Add(() => Desk.SetLanguage(I18n.Locale()));
        LoginUser(bannedUser);
        if (StorageHelper.ReadStorage(StorageHelper.FcmTokenKey) is { Length: > 0 } token)
            Desk.RegisterPushToken(token);
        if (FcmInit.helpshiftData is not { } early)
            return;
        FcmInit.helpshiftData = null;
        Desk.HandlePush(early);
    }

    public static void LoginUser(bool bannedUser)
    {
        if (bannedUser)
            Desk.Login(new(Text("user", "id"), Text("user", "email"), Text("user_settings", "helpshift_token"), Text("user", "login")));
        else if (SignedIn.User is { } user)
            Desk.Login(new(Number(user.id), user.email ?? "", SignedIn.Settings?.helpshift_token ?? "", user.login ?? ""));
    }

    public static SupportConfiguration GetHSConfig(bool bannedUser) =>
        bannedUser
            ? new("ALWAYS", new Dictionary<string, SupportField> { ["level"] = new("number", Text("user", "level")) })
            : new("AFTER_MARKING_ANSWER_UNHELPFUL", Describe(SignedIn.User ?? new User()));

    public static void ShowHelpshiftSection(string sectionPublishId) => Desk.ShowSection(sectionPublishId, GetHSConfig(false));

    static Dictionary<string, SupportField> Describe(User user) =>
        new()
        {
            ["level"] = new("number", Number(user.level)),
            ["player_number"] = new("number", user.player_number ?? ""),
            ["ip_country"] = new("singleline", user.ip_country ?? ""),
            ["reseller"] = Flag(user.is_reseller),
            ["vip"] = Flag(user.tags?.Contains("vip_user") == true),
            ["refund_user"] = Flag(user.tags?.Contains("refund_user") == true),
            ["fb_connected"] = Flag(!string.IsNullOrEmpty(user.fb_uid)),
            ["email_verified"] = new("boolean", user.email_verified?.ToString() ?? ""),
            ["group_id"] = new("number", Number(user.group?.id ?? 0)),
            ["group_name"] = new("singleline", user.group?.name ?? ""),
        };

    static SupportField Flag(bool value) => new("boolean", value ? "true" : "false");

    static string Number(long value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>A text of the answer that told of the ban.</summary>
    static string Text(string part, string name) => (Banned?[part] as JObject)?[name].ToText() ?? "";
}
