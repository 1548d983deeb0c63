using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Store;

/// <summary>Tokens that came or went. A press leads to whom or what they concern.</summary>
sealed class TokensLogRow : Component, IRow<TokensLog>
{
    const float AmountWidth = 220,
        Height = 124,
        SmallestReason = 26;

    public required Label DateText { get; init; }
    public required Label TokensText { get; init; }
    public required Label ReasonText { get; init; }
    public required Button reasonButton { get; init; }
    public required SceneObject Arrow { get; init; }

    public static SceneObject Build()
    {
        var (date, tokens, reason) = (Theme.Caption1.Label(Theme.Mist), Theme.Title2.Label(Theme.Ivory), Theme.Body1.Label(Theme.Ivory));
        (date.Wraps, tokens.Wraps, reason.Wraps) = (false, false, false);
        (reason.LargestSize, reason.SmallestSize) = (Theme.Body1.Size, SmallestReason);
        var (face, button, arrow) = (
            Theme.Row.Image(Theme.Radius.Button),
            new Button { Tints = ButtonFace.Tints },
            new Icon("arrow-right", Theme.Mist, Theme.IconSize.Small)
        );
        button.Target = face;
        return new Row("Movement", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Transform = { Size = new(0, Height) },
            Padding = new(Theme.Space.Inside, Theme.Space.BetweenTargets),
            Components =
            {
                face,
                button,
                new TokensLogRow
                {
                    DateText = date,
                    TokensText = tokens,
                    ReasonText = reason,
                    reasonButton = button,
                    Arrow = arrow,
                },
            },
            Children =
            {
                new Column("Texts", 4)
                {
                    ExpandsWidth = true,
                    Components =
                    {
                        new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                    },
                    Children = { new Words("ReasonText", reason, atStart: true), new Words("DateText", date, atStart: true) },
                },
                new Words("TokensText", tokens) { Components = { new LayoutElement { PreferredWidth = AmountWidth } } },
                arrow,
            },
        };
    }

    public void Show(TokensLog entry)
    {
        DateText.Text = entry.date ?? "";
        TokensText.Text = entry.amount.ToString("+#,##0;-#,##0;0", CultureInfo.InvariantCulture);
        TokensText.Color = entry.amount > 0 ? Theme.Mint : Theme.Coral;
        var term = "tokens_log." + entry.identifier;
        ReasonText.Text = I18n.TermExists(term)
            ? I18n.T(term, "ID", GetOwner(entry), maxLineLength: 0)
            : I18n.T("tokens_log.other", maxLineLength: 0);
        var lead = WayTo(entry);
        reasonButton.Clicked = new();
        reasonButton.Interactable = lead is not null;
        Arrow.SetActive(lead is not null);
        if (lead is not null)
            reasonButton.Clicked.AddListener(lead);
    }

    static string KindOf(TokensLog entry) => (entry.identifier ?? "").Split('_')[0];

    static string GetOwner(TokensLog entry) =>
        KindOf(entry) switch
        {
            "competition" => FormattableString.Invariant($"# {entry.owner_id}"),
            "sent" or "received" or "challenge" => string.IsNullOrEmpty(entry.owner_desc) ? "" : " " + entry.owner_desc,
            _ => "",
        };

    static Action? WayTo(TokensLog entry) =>
        KindOf(entry) switch
        {
            "competition" => () =>
            {
                PopupsScheduler.DismissAll();
                CompetitionActions.GoToRoom(entry.owner_id);
            },
            "sent" or "received" => () => CoplayersHelper.GetUser(entry.owner_id),
            "group" => () => ClubsActions.GoToClub(entry.owner_id),
            _ => null,
        };
}
