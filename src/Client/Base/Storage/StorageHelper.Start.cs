using Newtonsoft.Json;
using Quorzel.Models;

namespace Quorzel;

public static partial class StorageHelper
{
    public static void SaveServerConsts(string json) => ES3_Save(ConstsKey, json, EasySaveFile.ServerConstsFilePath);

    public static string LoadServerConstsFromES3() => ES3_Load(ConstsKey, "", EasySaveFile.ServerConstsFilePath);

    /// <summary>Gives the store what the device knows: the server's constants, the player's favourite games and the look of the cards.</summary>
    public static void LoadConsts()
    {
        var consts = Preferences.Has(ConstsKey) ? MigrateConstantsToEasySave() : ReadConsts(LoadServerConstsFromES3());
        try
        {
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateConsts(consts));
        }
        catch (Exception exception)
        {
            Analytics.LogException(new InvalidOperationException($"Failed To Dispatch Consts : {exception.Message}", exception));
        }
        LoadFavoriteGames();
        if (ReadStorage(CardStyle) is { Length: > 0 } style)
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateCardStyle(style));
    }

    /// <summary>Earlier versions kept the constants as a preference.</summary>
    static Consts? MigrateConstantsToEasySave()
    {
        var json = ReadStorage(ConstsKey);
        DeleteStorage(ConstsKey);
        if (json == "")
            return new Consts();
        SaveServerConsts(json);
        return ReadConsts(json);
    }

    static Consts? ReadConsts(string json)
    {
        if (json == "")
            return null;
        try
        {
            return Json.Read<Consts>(json);
        }
        catch (JsonException exception)
        {
            ES3_Delete(ConstsKey, EasySaveFile.ServerConstsFilePath);
            Analytics.LogException(new InvalidDataException($"Failed to deserialize Consts : {exception.Message}", exception));
            return null;
        }
    }

    static void LoadFavoriteGames()
    {
        var json = ReadStorage(FavoriteGames);
        if (json == "")
            return;
        try
        {
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateFavoriteGames(Json.Read<string[]>(json) ?? []));
        }
        catch (JsonException exception)
        {
            Log.Warning($"The favourite games were damaged and are ignored: {exception.Message}");
        }
    }
}
