using Newtonsoft.Json;

namespace Quorzel.Shared.UI.Popups.Core;

public static partial class PopupsScheduler
{
    /// <summary>Queues the popups that waited when the application last ended. Nothing is shown yet.</summary>
    public static void LoadQueue()
    {
        var stored = ReadCachedQueue();
        foreach (var record in stored.ToList())
        {
            try
            {
                popupQueue.Value.Add(record.ToPopup());
            }
            catch (JsonException exception)
            {
                Log.Warning($"The stored popup {record.ID} cannot be made again: {exception.Message}");
                stored.Remove(record);
                SaveCachedQueue(stored);
            }
        }
    }

    /// <summary>Keeps one over a restart that is still to be queued.</summary>
    public static void Remember(BasePopup popup)
    {
        if (popup.SnoozeOptions is { Cached: true })
            SaveCachedQueue([.. ReadCachedQueue().Where(record => record.ID != popup.ID), new PopupRecord(popup)]);
    }

    /// <summary>What waits is meant for the player who was there until now.</summary>
    public static void ForgetAccount()
    {
        ClearCachedQueue();
        ClearQueue();
        PopupButler.ClearQueue();
    }

    public static void ClearCachedQueue() => SaveCachedQueue([]);

    static List<PopupRecord> ReadCachedQueue() => StorageHelper.ES3_Load<List<PopupRecord>>(StorageHelper.SnoozablePopups, []);

    static void SaveCachedQueue(IEnumerable<PopupRecord> queue) => StorageHelper.ES3_Save(StorageHelper.SnoozablePopups, queue.ToList());
}
