using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>
/// Shows the popup that the state of the table calls for, one at a time. A popup is found by its template's path:
/// "Prefabs/Popups/Games/", the folder of its game or "All", and its name.
/// </summary>
public sealed class PopUpsManager : StateWidget
{
    const string Folder = "Games",
        PreSummary = "PreSummaryPopUp";

    protected override string[] events { get; } = ["change:gs", "change:gs:all", "change:gs:state", "change:zadezuza", "change:popups"];

    List<string> popupsList = [];
    SceneObject? currentPopup;

    /// <summary>The name of the popup on display; empty for none.</summary>
    public string lbActive { get; private set; } = "";

    public override void Change()
    {
        if (GameStore.gameModule?.GetCurrentLB(false) is not { } currentLB || currentLB == lbActive)
            return;
        if (currentLB == "")
        {
            CloseLB();
            return;
        }
        Analytics.Log("InGameLB: " + currentLB);
        // Creating a popup may raise the very events that led here.
        lbActive = currentLB;
        CreatePopup(currentLB);
        // What was there before the end explains it.
        if (currentLB != PreSummary)
            ShowOnly(currentLB);
    }

    public void CreatePopup(string currentLB)
    {
        if (popupsList.Contains(currentLB))
        {
            if (currentLB == PreSummary)
                return;
            currentPopup = Object.Children.FirstOrDefault(popup => popup.Name == currentLB);
            currentPopup.OrNull()?.SetActive(true);
            return;
        }
        if (currentPopup != null && currentPopup.Name == currentLB)
            return;
        // Forms for certain tables, the plain one and the newer one stand in for each other.
        var plain = PlainNameOf(currentLB);
        if ((Find(currentLB) ?? Find(plain) ?? Find(plain + "New")) is not { } template)
        {
            Log.Warning($"There is no popup {currentLB} for {GameStore.GetGameModuleName()}");
            GameStore.OfferWayHome();
            return;
        }
        currentPopup = template.Create(Object);
        currentPopup.Name = currentLB;
        currentPopup.Add(new HintTurn.Pause());
        currentPopup.SetActive(true);
        popupsList.Add(currentLB);
    }

    /// <summary>Hides all of them. They stay, to be shown again.</summary>
    public void CloseLB()
    {
        ShowOnly("");
        lbActive = "";
        currentPopup = null;
    }

    static Template? Find(string popup)
    {
        var subFolder = PopupsPathsAssets.ins?.GetPopupPath(Folder, [GetFolderName(), GetSceneName(), "All"], popup) ?? "";
        return Resources.Load<Template>($"Prefabs/Popups/{Folder}/{subFolder}/{popup}");
    }

    static string PlainNameOf(string popup) =>
        popup.EndsWith("New", StringComparison.Ordinal) ? popup[..^3]
        : popup.EndsWith("Solo", StringComparison.Ordinal) ? popup[..^4]
        : popup;

    public static string GetFolderName() => GameStore.gameModule?.PopupsFolder ?? GameStore.GetGameModuleName();

    public static string GetSceneName() => OurSceneManager.GetActiveScene() == "InGame" ? "InGame" : "InGameLandscape";

    protected override void WhenEnabled()
    {
        popupsList = [];
        base.WhenEnabled();
    }

    /// <summary>A popup hides itself when it is answered. If the whole state comes instead, the server may not have heard the answer.</summary>
    protected override void Restore()
    {
        if (currentPopup != null && !currentPopup.ActiveSelf)
            lbActive = "";
        base.Restore();
    }

    void ShowOnly(string name)
    {
        for (var i = Object.ChildCount - 1; i >= 0; i--)
            Object.Children[i].SetActive(Object.Children[i].Name == name);
    }
}
