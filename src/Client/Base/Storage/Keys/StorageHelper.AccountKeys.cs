namespace Quorzel;

// Account, session and configuration.
public static partial class StorageHelper
{
    public const string SessionKey = "Session";
    public const string FcmTokenKey = "FCMToken";
    public const string UserId = "UserId";
    public const string UserLogin = "UserLogin";
    public const string UserIpCountry = "UserIpCountry";
    public const string WebURL = "WebUrl";

    /// <summary>Misspelt in every stored file.</summary>
    public const string LanguageKey = "Langauge";
    public const string DeviceID = "DeviceID";
    public const string ReactNativeCookieSearch = "ReactNativeCookieSearch";
    public const string SplashImageKey = "SplashImageKey";

    /// <summary>Followed by the user's id.</summary>
    public const string TermsAccepted = "TermsAccepted";
    public const string WhatsNew = "WhatsNew";
    public const string HuaweiOrderID = "HuaweiOrderID";
    public const string SnoozablePopups = "SnoozablePopups";
    public const string TranslationVersion = "TranslationVersion";
    public const string TranslationSheetVersion = "TranslationSheetVersion";
    public const string UserCountry = "UserCountry";
    public const string ConstsKey = "Consts";
    public const string CachedItemsKey = "CachedItems";
}
