using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.BalootQaidPopUp>("Prefabs/Popups/Games/Baloot/BalootQaidPopUp")]

namespace Quorzel;

/// <summary>
/// All cards of the hand, by trick and seat. Whoever has said qaid proves it by two of them: the one that broke the rule,
/// and the one that shows it. The others look on.
/// </summary>
sealed class BalootQaidPopUp : StateWidget, ITemplate
{
    const int Proof = 2;
    const float PictureSize = 84,
        NameWidth = 156,
        SmallestName = 20;

    readonly List<int> picked = [];
    readonly List<BalootQaidCard> cards = [];
    bool isOpen;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:qaid_type"];

    public required RichLabel stepSelectionText { get; init; }
    public required SceneObject akelhItemsParentTra { get; init; }
    public required GenericButton qaydhaButton { get; init; }

    public static SceneObject Build()
    {
        var step = new RichLabel
        {
            FontSize = Theme.Body1.Size,
            Color = Theme.Mist,
            Alignment = TextAlignment.MiddleCenter,
        };
        var rows = new Column("Akleh", 8) { ExpandsWidth = true };
        var confirm = new GenericButton("Qaydha")
        {
            Surface = Theme.Buttons.Red,
            Icon = "claim",
            Term = "baloot.qaid.qaydha",
        };
        var popup = new BalootQaidPopUp
        {
            stepSelectionText = step,
            akelhItemsParentTra = rows,
            qaydhaButton = confirm,
        };
        confirm.Component.OnClick(popup.QaydhaButton);
        return new PopupPanel("BalootQaidPopUp", "claim")
        {
            Group = { Spacing = Theme.Space.BetweenTargets },
            Components = { popup },
            Children = { PopupPanel.Header("baloot.qaid"), new Words("Step", step), BalootQaidTimer.Build(), rows, confirm },
        };
    }

    public override void Change()
    {
        if (!GameStore.InState("qaid") && (GameStore.WasInState("qaid") || GameStore.InState("between_hands")))
        {
            PopupsScheduler.Dismiss(Baloot.QaidPopup);
            return;
        }
        if (GameStore.Read("qaid_type").ToText() is not { Length: > 0 } type)
            return;
        if (BalootQoyodTypesPopUp.TermOf(type) is { Length: > 0 } breach)
        {
            var header = Object.Find("Header")!.Get<LocalizedText>()!;
            header.SetParameter("breach", I18n.TFixer(breach));
            header.Term = "baloot.qaid.of";
        }
        qaydhaButton.Object.SetActive(GameStore.AmIQaidCaller());
        Render();
        ShowPicks();
    }

    protected override void Restore()
    {
        picked.Clear();
        // The claim may have come too late; at first the server has not heard it yet.
        if (isOpen && !GameStore.InState("qaid"))
            PopupsScheduler.Dismiss(Baloot.QaidPopup);
        else
            Change();
        isOpen = true;
    }

    /// <summary>The last card that was picked may be laid back.</summary>
    public void PickUpCard(int value)
    {
        if (picked.Count > 0 && picked[^1] == value)
            picked.RemoveAt(picked.Count - 1);
        else if (picked.Count < Proof && !picked.Contains(value))
            picked.Add(value);
        ShowPicks();
    }

    public void QaydhaButton()
    {
        if (picked.Count != Proof)
            return;
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = "pick",
                ["cards"] = new JArray(picked),
                ["source"] = GameStore.Source,
            }
        );
        PopupsScheduler.DismissAll();
    }

    void ShowPicks()
    {
        foreach (var card in cards)
            card.Pick = picked.IndexOf(card.Value);
        qaydhaButton.Interactable = picked.Count == Proof;
        if (GameStore.AmIQaidCaller())
        {
            var step = picked.Count switch
            {
                0 => "select_first_card",
                1 => "select_second_card",
                _ => "ready",
            };
            stepSelectionText.Text = I18n.T("baloot.qaid." + step);
            return;
        }
        // The colour of the name must not be taken for letters of an Arabic text.
        const string place = "\uE000";
        var caller = RichText.Escape(
            RunTimeTextFixer.Fix(GameStore.GetPlayer((int)GameStore.Read("qaid_caller", -1))?["login"].ToText() ?? "")
        );
        stepSelectionText.Text = I18n.T("baloot.qaid.qaid_waiting", "name", place)
            .Replace(place, $"<color=#f6a700>{caller}</color>", StringComparison.Ordinal);
    }

    void Render()
    {
        cards.Clear();
        akelhItemsParentTra.DestroyChildrenNow();
        akelhItemsParentTra.Children.Add(Row("", Login));
        var tricks = GameStore.Read("rounds_qoyod") as JArray ?? [];
        for (var trick = 0; trick < tricks.Count; trick++)
        {
            var played = tricks[trick];
            akelhItemsParentTra.Children.Add(
                Row(I18n.T("baloot.qaid.akleh", "number", (trick + 1).ToString(CultureInfo.InvariantCulture)), seat =>
                    Cards([(int?)played[seat]], inRow: 1)
                )
            );
        }
        akelhItemsParentTra.Children.Add(Row(I18n.T("baloot.qaid.left"), seat => Cards(Left(seat), inRow: 2)));
    }

    static int?[] Left(int seat) =>
        [.. GameStore.gameModule!.GetStackCards("stack_p_0", $"stack_p_{seat}").Select(card => (int?)card["val"])];

    /// <summary>What it shows, and then something for each seat, the player's own first.</summary>
    static SceneObject Row(string label, Func<int, SceneObject> cellOf)
    {
        var row = new Row("Row", alignment: Alignment.MiddleCenter)
        {
            Children =
            {
                new Words("Label", Theme.Caption1.Label(Theme.Mist, label))
                {
                    Components =
                    {
                        new LayoutElement { PreferredWidth = 132, LayoutPriority = 2 },
                    },
                },
            },
        };
        for (var seat = 0; seat < GameStore.GetNumPlayers(); seat++)
        {
            var cell = cellOf(GameStore.MapIndexToRealIndex(seat));
            cell.Components.Add(
                new LayoutElement
                {
                    Width = 0,
                    FlexibleWidth = 1,
                    LayoutPriority = 2,
                }
            );
            row.Children.Add(cell);
        }
        return row;
    }

    static SceneObject Login(int seat)
    {
        var user = Json.Read<MinUser>(GameStore.GetPlayer(seat)) ?? new();
        var (picture, name) = (
            new PlayerPicture(PictureSize),
            new PlayerName(Theme.Caption1) { Component = { smallestSize = SmallestName }, Transform = { Size = new(NameWidth, 0) } }
        );
        var login = new Column("Login", 4, Alignment.UpperCenter) { Children = { picture, name } };
        picture.Component.SetUser(user);
        name.Component.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        return login;
    }

    SceneObject Cards(int?[] values, int inRow)
    {
        var grid = new SceneObject("Cards")
        {
            Components =
            {
                new GridGroup
                {
                    Alignment = Alignment.MiddleCenter,
                    CellSize = BalootQaidCard.SizeFor(inRow),
                    Spacing = new(4),
                    Limit = GridLimit.Columns,
                    LimitCount = inRow,
                },
            },
        };
        foreach (var value in values.OfType<int>())
        {
            var card = new BalootQaidCard(value);
            if (GameStore.AmIQaidCaller())
                card.Clicked.AddListener(() => PickUpCard(value));
            else
                card.Button.Enabled = false;
            cards.Add(card);
            grid.Children.Add(card);
        }
        return grid;
    }
}
