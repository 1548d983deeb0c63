using System.Globalization;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed partial class QuorzelRadio
{
    const string PopupId = "quorzel_radio";
    const float UsualVolume = 0.5f;

    static float StoredVolume =>
        float.TryParse(StorageHelper.ReadStorage(StorageHelper.RadioVolumeKey), CultureInfo.InvariantCulture, out var volume)
            ? volume
            : UsualVolume;

    public static string NameOf(QuorzelRadioStation station) => (I18n.IsCurrentLangRTL() ? station.name_ar : station.name_en) ?? "";

    public void ShowPopUp()
    {
        errorCount = 0;
        if (!PopupsScheduler.ContainsPopup(PopupId))
            PopupsScheduler.Show(new BasePopup(PopupId) { TemplatePath = "RadioPopup" });
    }

    /// <summary>An unknown station leaves the one that is set.</summary>
    public void ShowStationById(int id)
    {
        if (stations.FirstOrDefault(station => station.id == id) is { } station && station != CurrentStation)
            ChangeStation(station);
        ShowPopUp();
    }

    /// <summary>The popup has closed: what was set there is there again at the next start.</summary>
    internal void Remember()
    {
        StorageHelper.WriteStorage(StorageHelper.RadioVolumeKey, Source.Volume.ToString(CultureInfo.InvariantCulture));
        if (CurrentStation is { } station)
            StorageHelper.WriteStorage(StorageHelper.RadioStationKey, station.id.ToString(CultureInfo.InvariantCulture));
    }
}
