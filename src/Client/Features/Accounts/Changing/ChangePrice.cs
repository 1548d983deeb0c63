using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>What a change of the player's name or picture costs: nothing, an item for just that, or tokens if there is none.</summary>
/// <param name="Change">"login" or "avatar", as in the terms.</param>
readonly record struct ChangePrice(string Change, bool IsFree, int Items, int Tokens)
{
    public static ChangePrice OfName(User user) =>
        new("login", user.free_login_change || user.login_changes_left > 0, user.change_login_items, user.change_login_cost);

    public static ChangePrice OfPicture(User user) =>
        new("avatar", user.free_avatar_change, user.change_avatar_items_count, user.change_avatar_cost);

    public bool TakesTokens => !IsFree && Items < 1;

    /// <summary>Asks whether the player wants to pay that.</summary>
    public SceneObject BuildQuestion(string name, string icon, string header, Component popup, DesignButton yes, Action no)
    {
        var question = new LocalizedText
        {
            Term = $"settings.popups.{(IsFree ? "free" : TakesTokens ? "token" : "item")}_{Change}_change",
            Count = Items,
        };
        question.SetParameter("TOKENS", StringHelpers.NumberFormat(Tokens));
        question.SetParameter("ITEMS", Items.ToString(CultureInfo.InvariantCulture));
        var panel = new PopupPanel(name, icon)
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header(header),
                new("Question") { Components = { Theme.Body1.Label(Theme.Ivory), question } },
            },
        };
        if (TakesTokens)
            panel.Children.Add(
                new Row("TokensPrice", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                {
                    Children =
                    {
                        new Icon("coin", Theme.Brass),
                        new("Price") { Components = { Theme.Headline2.Label(Theme.BrassLight, "-" + StringHelpers.NumberFormat(Tokens)) } },
                    },
                }
            );
        panel.Children.Add(
            PopupPanel.Buttons(
                yes,
                new DesignButton("No")
                {
                    Term = "no",
                    Style = ButtonStyle.Outline,
                    Clicked = { no },
                }
            )
        );
        return panel;
    }
}
