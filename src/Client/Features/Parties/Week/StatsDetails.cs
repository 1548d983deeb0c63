using System.Globalization;
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Scripts.Views.StatsDetailsRenderer>("StatsDetailsPopup")]
[assembly: Template<Quorzel.Parties.Scripts.Views.UserStatsDetailsRenderer>("UserStatsDetailsPopup")]

namespace Quorzel.Parties.Scripts.Views;

/// <summary>A number of the week, game by game.</summary>
class StatsDetailsRenderer : PopupRenderer<PartyStatsPopupParameters>, ITemplate
{
    const float IconSize = 80;

    public required SceneObject container { get; init; }
    public Label? opponentText { get; init; }

    public static SceneObject Build()
    {
        var rows = Rows();
        return Panel(new StatsDetailsRenderer { container = rows }, PopupPanel.Header("parties.stats.details"), rows);
    }

    public override void OnPopupLoaded(PartyStatsPopupParameters parameters)
    {
        if (opponentText != null && UniduxWrapper.State.GetState<PartyState>().currentParty is { stats: { } week } party)
            opponentText.Text = I18n.T(
                "parties.stats.details.opponent_name",
                "name",
                RichText.Escape(StatBlocks.Find(party, week, parameters.OpponentId).login ?? "")
            );
        foreach (var stat in parameters.GameStats)
            container.Children.Add(Row(stat));
    }

    protected static SceneObject Rows() => new Column("Games", Theme.Space.Step) { ExpandsWidth = true };

    protected static SceneObject Panel(StatsDetailsRenderer details, SceneObject title, SceneObject rows) =>
        new PopupPanel("StatsDetails", "games") { Components = { details }, Children = { title, rows } };

    protected virtual string ResultOf(GameStat stat) => StatBlocks.Wins(stat.wins);

    SceneObject Row(GameStat stat)
    {
        var icon = new Icon(null, SkiaSharp.SKColors.White, IconSize);
        icon.Image.Sprite = Resources.Load<Sprite>("SquareGameIcons/" + stat.gm);
        return new ListRow("Game")
        {
            Start = icon,
            Term = "games." + stat.gm,
            Button = { Enabled = false },
            End = { new Words("Result", Theme.Title3.Label(Theme.BrassLight, ResultOf(stat))) },
        };
    }
}

/// <summary>The player against one other member, game by game.</summary>
sealed class UserStatsDetailsRenderer : StatsDetailsRenderer, ITemplate
{
    public static new SceneObject Build()
    {
        var (rows, title) = (Rows(), Theme.Headline1.Label(Theme.BrassLight));
        return Panel(
            new UserStatsDetailsRenderer { container = rows, opponentText = title },
            new("Header") { Components = { title } },
            rows
        );
    }

    protected override string ResultOf(GameStat stat) => string.Create(CultureInfo.InvariantCulture, $"{stat.wins} : {stat.losses}");
}
