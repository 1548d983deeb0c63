namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Popups that are named by a link.</summary>
static class LinkedPopup
{
    /// <summary>Shows the popup with what else the link says. The name comes from outside: parts of screens and of tables stay closed to it.</summary>
    public static void Show(string id, string path, IEnumerable<KeyValuePair<string, string?>> values)
    {
        if (!IsPopup(path))
        {
            Log.Warning("A link asks for a popup that does not exist");
            return;
        }
        var parameters = new PopupParams();
        foreach (var (key, value) in values.Where(value => value.Key != "popup"))
            parameters.Set(key, value);
        PopupsScheduler.Show(new BasePopup(id) { TemplatePath = path, Parameters = parameters });
    }

    static bool IsPopup(string path)
    {
        if (!Resources.HasTemplate(path))
            return false;
        try
        {
            return Resources.Load<Template>(path)?.Build().GetInChildren<IPopupRenderer>(includeInactive: true) is not null;
        }
        catch (Exception)
        {
            // Parts of a table can't be built without its game.
            return false;
        }
    }
}
