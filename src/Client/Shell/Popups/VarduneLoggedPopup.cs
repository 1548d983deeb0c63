namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>A content that tells the monitoring service when it opens. Who overrides <see cref="Load"/> calls the base first.</summary>
public abstract class VarduneLoggedPopup : GenericPopupRenderer
{
    protected Dictionary<string, string>? varduneContextData;
    protected string? id,
        source;

    public override void Load(PopupParams raw)
    {
        raw.TryGetValue("Id", out id);
        raw.TryGetValue("Source", out source);
        raw.TryGetValue("VarduneContextData", out varduneContextData);
        QuorzelHandlers.VarduneLog(VarduneContextData());
    }

    public InterfaceEvent VarduneContextData() =>
        new(
            new(
                id ?? "",
                InterfaceEvent.ComponentType.popup,
                varduneContextData?.ToDictionary(entry => entry.Key, string? (entry) => entry.Value)
            )
        );
}
