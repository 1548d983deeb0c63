using System.Globalization;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Keeps the texts that the server publishes, and fetches them anew when there are others or the player has moved.</summary>
public static class I2SheetHandler
{
    /// <summary>Gets a path of the server's API and calls one of the two with the answer's text.</summary>
    public delegate void Request(string path, Action<string> succeeded, Action<string> failed);

    const string translationSheetFileName = "Localization_sheet";
    const string FileName = translationSheetFileName + ".csv";

    static readonly PerRun<Request> request = new(() => (_, _, failed) => failed("Nothing is connected"));
    static readonly PerRun<bool> updateOnMobile = new(() => true);

    /// <summary>The texts in use are newer than the file, which could not be written.</summary>
    static readonly PerRun<bool> fileIsOld = new(() => false);

    static DataFolder Folder => GameHost.Current.Platform.Data;

    static int ServerVersion => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.translation_sheet_version ?? 0;

    static string Country => SignedIn.User?.country ?? "";

    /// <summary>Says who talks to the server.</summary>
    public static void RequestThrough(Request connection) => request.Value = connection;

    public static bool GetUpdateOnMobile() => updateOnMobile.Value;

    public static void SetUpdateOnMobile(bool value) => updateOnMobile.Value = value;

    public static void CreateLocalSheetPath()
    {
        try
        {
            if (!Folder.Exists(FileName))
                Folder.Write(FileName, []);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Report("sheet_creation_failed", exception.Message);
        }
    }

    public static bool ShouldUpdateLocalSheet() =>
        !int.TryParse(StorageHelper.ReadStorage(StorageHelper.TranslationSheetVersion), CultureInfo.InvariantCulture, out var version)
        || version != ServerVersion
        || (Country != "" && StorageHelper.ES3_Load(StorageHelper.UserCountry, "") != Country);

    /// <param name="callback">Told whether it came, and the sheet.</param>
    public static void DownloadSheet(Action<bool, string> callback)
    {
        request.Value($"translations/sheet?v={ServerVersion}", text => callback(true, text), Failed);

        void Failed(string answer)
        {
            Report("download_rails_sheet", answer);
            callback(false, "");
        }
    }

    public static void UpdateLocalSheet(string? text, SheetUpdate updateMode = SheetUpdate.Replace, char separator = ',')
    {
        if (string.IsNullOrEmpty(text))
            return;
        if (!I18n.ImportCSV(text, updateMode, separator))
        {
            Log.Warning("The server's texts are no sheet and are ignored");
            return;
        }
        try
        {
            Folder.Write(FileName, Encoding.UTF8.GetBytes(text));
            fileIsOld.Value = false;
            // Until then the sheet of a new version or country is still wanted.
            StorageHelper.WriteStorage(StorageHelper.TranslationSheetVersion, ServerVersion.ToString(CultureInfo.InvariantCulture));
            if (Country != "")
                StorageHelper.ES3_Save(StorageHelper.UserCountry, Country);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            fileIsOld.Value = true;
            Report("cant_update_local_sheet", exception.Message);
        }
    }

    public static void LoadLocalSheet()
    {
        if (!updateOnMobile.Value || fileIsOld.Value)
            return;
        if (!Folder.Exists(FileName))
        {
            QuorzelHandlers.VarduneLog("sheet_doesnt_exist", []);
            FetchAnew();
        }
        else if (GetLocalSheet() is { } text && !I18n.ImportCSV(text))
        {
            Log.Warning($"{FileName} was damaged: the texts that were there before stay, and it is fetched anew");
            FetchAnew();
        }
    }

    /// <summary>None when there is no file, or nothing in it.</summary>
    public static string? GetLocalSheet()
    {
        try
        {
            return Folder.Read(FileName) is { Length: > 0 } content ? Encoding.UTF8.GetString(content) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileName} cannot be read: {exception.Message}");
            return null;
        }
    }

    /// <summary>At the next start.</summary>
    static void FetchAnew() => StorageHelper.WriteStorage(StorageHelper.TranslationSheetVersion, "0");

    static void Report(string @event, string error) => QuorzelHandlers.VarduneLog(@event, new JObject { ["error"] = error });
}
