using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

/// <summary>Lets the player choose a picture of his own, or a place for one, and says why if there is none to be had.</summary>
public static class PicturePicker
{
    /// <param name="givenUp">Called when he thinks better of it.</param>
    public static async Task<Texture?> Pick(Action? givenUp = null)
    {
        try
        {
            if (await GameHost.Current.Platform.Device.PickPicture() is not { } file)
                givenUp?.Invoke();
            else if (await file.Decode() is { } picture)
                return picture;
            else
                Tell("pictures.cannot_be_opened");
        }
        catch (NotSupportedException missing)
        {
            Log.Warning(missing.Message);
            Tell("pictures.no_files");
        }
        return null;
    }

    /// <returns>False if it was not saved, for whatever reason.</returns>
    public static async Task<bool> Save(string name, byte[] png)
    {
        try
        {
            return await GameHost.Current.Platform.Device.SavePicture(name, png);
        }
        catch (Exception failure) when (failure is NotSupportedException or IOException)
        {
            Log.Warning(failure.Message);
            Tell(failure is IOException ? "pictures.cannot_be_saved" : "pictures.no_files");
            return false;
        }
    }

    static void Tell(string reason) =>
        PopupsScheduler.Show(new BasePopup("no_picture") { Header = I18n.T("Error"), Message = I18n.T(reason) });
}
