namespace Quorzel;

sealed partial class ChessGameUI
{
    readonly Dictionary<string, SceneObject> popupsMapper = [];

    /// <summary>It is still switched off while the table is built.</summary>
    static SceneObject PopupsParent => Scenes.FindFirst<PopUpsManager>(includeInactive: true)!.Object;

    /// <summary>The player may offer a draw now.</summary>
    public static bool CanOfferDraw =>
        (bool)GameStore.Read("draw_request_available", false)
        && (int)GameStore.ReadFromArray($"draw_requests.{GameStore.GetMyIndex()}", 0)! != 0;

    /// <summary>Each popup is made once, and then shown again.</summary>
    public SceneObject CreatePopup(string name)
    {
        if (!popupsMapper.TryGetValue(name, out var popup))
        {
            popup = popupsMapper[name] = Resources.Load<Template>("Prefabs/Popups/Games/Chess/" + name)!.Create(PopupsParent);
            popup.Name = name;
        }
        // What is asked last covers what else is asked.
        if (!popup.ActiveSelf)
            popup.SetAsLastSibling();
        popup.SetActive(true);
        return popup;
    }

    public void DisablePopUp(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            if (popupsMapper.TryGetValue(name, out var popup))
                popup.SetActive(false);
        }
    }

    public static void ShowWarningPopUp(string key) => Remark.Say("chess_warning", key);

    public void OpenRequestDrawPopUp()
    {
        if (!GameStore.InState("in_hand"))
            return;
        if (CanOfferDraw)
            Ask("ConfirmDrawPopUp", insteadOf: "ConfirmResignPopUp");
        else
            ShowWarningPopUp("ingame.chess.cannot_request");
    }

    public void OpenConfirmResignPopUp()
    {
        if (ResignButton.CanResign())
            Ask("ConfirmResignPopUp", insteadOf: "ConfirmDrawPopUp");
        else
            ShowWarningPopUp("ingame.chess.cannot_resign");
    }

    /// <summary>Whoever has thought better of one isn't asked about it again after the other.</summary>
    void Ask(string popup, string insteadOf)
    {
        DisablePopUp(insteadOf);
        CreatePopup(popup);
    }
}
