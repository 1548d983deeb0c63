namespace Quorzel;

/// <summary>Tells why another hand is dealt, where nobody expects one.</summary>
public class RoundResetToast : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn"];

    public override void Change()
    {
        if (GameStore.gameModule?.WhyAnotherHand() is { } reason && ToastMessage.ShowText(reason) is { } toast)
            PutAboveHand(toast);
    }

    /// <summary>Usually toasts lie where the new cards are.</summary>
    static void PutAboveHand(SceneObject toast)
    {
        // It comes in once more, to where it then lies.
        toast.SetActive(false);
        var (place, table) = (toast.Transform, TableLayout.Current);
        place.AnchorMin = place.AnchorMax = new(0.5f, 0.5f + table.Hint.Y / table.Screen.Y);
        place.AnchoredPosition = default;
        toast.SetActive(true);
    }
}
