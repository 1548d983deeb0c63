using Newtonsoft.Json.Linq;

namespace Quorzel.Store;

/// <summary>What purchases are for, kept on the device from before the shop is asked until the server has credited them.</summary>
static class PurchaseNotes
{
    const string Key = "Purchase ",
        Tried = "from_storage";

    /// <returns>What the shop gives back with the purchase.</returns>
    public static string Keep(JObject arguments)
    {
        var note = Guid.NewGuid().ToString("N");
        arguments[Tried] = false;
        StorageHelper.WriteStorage(Key + note, Json.Write(arguments));
        return note;
    }

    /// <summary>A purchase from another device has only the usual arguments.</summary>
    public static JObject Read(string note) =>
        Json.TryParse(StorageHelper.ReadStorage(Key + note), out var kept) && kept is JObject arguments
            ? arguments
            : Purchaser.CreatePurchaseArgs();

    /// <summary>The server will see that it is not the first time.</summary>
    public static void MarkTried(string note, JObject arguments)
    {
        arguments[Tried] = true;
        StorageHelper.WriteStorage(Key + note, Json.Write(arguments));
    }

    public static void Forget(string note) => StorageHelper.DeleteStorage(Key + note);
}
