using Quorzel.Utilities;

namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Knows in which sub-folder the template of a popup lies, where each game may have its own.</summary>
public sealed class PopupsPathsAssets : DoNotDestroy<PopupsPathsAssets>
{
    public List<PopupsFolders> popupsFolders = [];

    [ReturnsAlive]
    public static PopupsPathsAssets? ins => Instance;

    /// <summary>The first sub-folder that has the popup; empty when none has.</summary>
    public string GetPopupPath(string popupFolder, string popupName) =>
        Named(popupFolder)
            .Select(folder => folder.allSubFolders.Find(sub => sub.popupsList.Contains(popupName))?.subFolderName)
            .LastOrDefault(found => !string.IsNullOrEmpty(found))
        ?? "";

    /// <param name="popupSubFolders">Where to look, the preferred first.</param>
    public string GetPopupPath(string popupFolder, IReadOnlyList<string> popupSubFolders, string popupName) =>
        Named(popupFolder).LastOrDefault() is { } folder
            ? popupSubFolders.Select(sub => GetSubFolderName(sub, folder, popupName)).FirstOrDefault(found => found != "") ?? ""
            : "";

    /// <summary>The same name if that sub-folder has the popup, or else an empty one.</summary>
    public string GetSubFolderName(string psf, PopupsFolders folder, string popupName) =>
        folder.allSubFolders.Exists(sub => sub.subFolderName == psf && sub.popupsList.Contains(popupName)) ? psf : "";

    /// <summary>Every template at "Prefabs/Popups/", a folder, a sub-folder and a name is part of it.</summary>
    protected override void InitializeOnAwake()
    {
        foreach (var path in Resources.TemplatePaths)
        {
            if (path.Split('/') is ["Prefabs", "Popups", var folder, var subFolder, var popup])
                Add(folder, subFolder, popup);
        }
    }

    void Add(string folderName, string subFolderName, string popup)
    {
        var folder = popupsFolders.Find(folder => folder.folderName == folderName);
        if (folder is null)
            popupsFolders.Add(folder = new() { folderName = folderName });
        var subFolder = folder.allSubFolders.Find(sub => sub.subFolderName == subFolderName);
        if (subFolder is null)
            folder.allSubFolders.Add(subFolder = new() { subFolderName = subFolderName });
        subFolder.popupsList.Add(popup);
    }

    IEnumerable<PopupsFolders> Named(string name) => popupsFolders.Where(folder => folder.folderName == name);
}

public sealed class PopupsFolders
{
    public string folderName = "";
    public List<PopupsSubFolders> allSubFolders = [];
}

public sealed class PopupsSubFolders
{
    public string subFolderName = "";
    public List<string> popupsList = [];
}
