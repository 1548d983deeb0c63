using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.BalootQoyodTypesPopUp>("Prefabs/Popups/Games/Baloot/BalootQoyodTypesPopUp")]
[assembly: Template<Quorzel.BalootLastQaidPopup>("Prefabs/Popups/Games/Baloot/BalootLastQaidPopup")]

namespace Quorzel;

/// <summary>Asks which rule was broken.</summary>
sealed class BalootQoyodTypesPopUp : StateWidget, ITemplate
{
    const string ID = "qoyod_types_popup",
        WrongSiwa = "wrong_siwa";

    /// <summary>What somebody may be accused of, and the last part of what players call it.</summary>
    static readonly Dictionary<string, string> names = new()
    {
        ["qa6e3_sun"] = "qate3",
        ["qa6e3_hokm"] = "qate3",
        ["rob3_double"] = "rabba3_in_double",
        ["ma_kbr_hokm"] = "ma_kbr_hokm",
        ["ma_dag_hokm"] = "ma_dag_hokm",
        [WrongSiwa] = "wrong_sawa",
    };

    protected override string[] events { get; } = ["change:gs", "change:gs:state"];

    public static SceneObject Build()
    {
        var popup = new BalootQoyodTypesPopUp();
        var panel = new PopupPanel("BalootQoyodTypesPopUp", "claim")
        {
            Components = { popup },
            Children = { PopupPanel.Header("baloot.qaid.types.title") },
        };
        foreach (var (type, name) in names)
            panel.Children.Add(
                new GenericButton(type)
                {
                    Surface = Theme.Buttons.SolidGrey,
                    Term = "baloot.qaid." + name,
                    Clicked = { () => popup.SendQaidAction(type) },
                }
            );
        return panel;
    }

    public static void Open() =>
        PopupsScheduler.Show(new BasePopup(ID) { TemplatePath = "Prefabs/Popups/Games/Baloot/BalootQoyodTypesPopUp" });

    /// <summary>The term of a breach; empty as long as there is none.</summary>
    public static string TermOf(string type) => names.TryGetValue(type, out var name) ? "baloot.qaid." + name : "";

    public override void Change()
    {
        // Somebody else may have been faster.
        if (!GameStore.InState(["in_hand", "siwa", "before_qaid"]))
        {
            PopupsScheduler.Dismiss(ID);
            return;
        }
        var contract = GameStore.Read("buying_hash.sheryeh").ToText();
        foreach (var type in names.Keys)
            Object
                .Find(type)!
                .SetActive(
                    type == WrongSiwa ? GameStore.InState("siwa") : type.EndsWith("sun", StringComparison.Ordinal) == (contract == "sun")
                );
    }

    void SendQaidAction(string type)
    {
        PopupsScheduler.Dismiss(ID);
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = "qaid",
                ["qaid_type"] = type,
                ["source"] = GameStore.Source,
            }
        );
        if (type != WrongSiwa)
            Baloot.ShowQaid();
    }
}

/// <summary>Before the hand is counted, players may still say that a rule was broken.</summary>
abstract class BalootLastQaidPopup : ITemplate
{
    public static SceneObject Build()
    {
        var pass = new GenericButton("Pass")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Term = "baloot.qaid.none",
        };
        var qaid = new GenericButton("Qaid")
        {
            Surface = Theme.Buttons.Red,
            Type = Theme.ButtonM,
            Icon = "claim",
            Term = "baloot.qaid",
        };
        var actions = new BalootInGameActions();
        var panel = TablePopup.Panel("BalootLastQaidPopup");
        pass.Component.OnClick(() =>
        {
            actions.PassTurn();
            panel.Object.SetActive(false);
        });
        qaid.Component.OnClick(BalootQoyodTypesPopUp.Open);
        panel.Components.Add(actions);
        foreach (
            var part in new SceneObject[]
            {
                BalootQaidTimer.Build("before_qaid_max_timeout"),
                TablePopup.Title("baloot.qaid.last.title"),
                TablePopup.Text("baloot.qaid.last.message"),
                pass,
                qaid,
            }
        )
            panel.Children.Add(part);
        return panel;
    }
}
