using System.Text;

namespace Quorzel;

// The application's previous generation kept its session among other things in files of its own.
public static partial class DeviceHelper
{
    const string SessionMark = "_quorzel_session";

    /// <summary>Takes over the session of the previous generation, once for each installation.</summary>
    public static void FindRNCookie()
    {
        if (StorageHelper.ReadStorage(StorageHelper.ReactNativeCookieSearch) == "true")
            return;
        var session = IsAndroidOS() ? ReadReactDataAndroid() : "";
        StorageHelper.WriteStorage(StorageHelper.ReactNativeCookieSearch, "true");
        if (session != "")
            StorageHelper.WriteStorage(StorageHelper.SessionKey, session);
    }

    /// <summary>The old session, or an empty text.</summary>
    public static string ReadReactDataAndroid() =>
        FindSession($"/data/data/{Device.ApplicationIdentifier}/databases", name => name == "RKStorage");

    /// <inheritdoc cref="ReadReactDataAndroid"/>
    public static string ReadReactDataIOS() => FindSession("RCTAsyncLocalStorage_V1", _ => true);

    static string FindSession(string path, Predicate<string> mayHoldIt)
    {
        var folder = GameHost.Current.Platform.Data.Inner(path);
        try
        {
            return folder
                .List()
                .Where(name => mayHoldIt(name))
                .Select(name => SessionIn(folder.Read(name)))
                .FirstOrDefault(session => session != "", "");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    /// <summary>It stands as in a cookie: "name=value;".</summary>
    static string SessionIn(byte[]? content) =>
        Encoding.UTF8.GetString(content ?? []).Split(SessionMark) is [_, ['=', .. var rest], ..] ? rest.Split(';')[0] : "";
}
