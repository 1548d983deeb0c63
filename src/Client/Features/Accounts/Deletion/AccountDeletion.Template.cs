using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.AccountDeletion>("Settings/DeleteAccount")]
[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.AccountRecoveryScreen>("Settings/AccountRecovery")]

namespace Quorzel.Shared.UI.Auth.Accounts;

sealed partial class AccountDeletion : ITemplate
{
    const float PictureSize = 264;

    public static SceneObject Build()
    {
        var message = new LocalizedText { Term = "settings.delete_account.what_happens", Count = DeletionPeriod };
        message.SetParameter("DAYS", DeletionPeriod.ToString(CultureInfo.InvariantCulture));
        var sheet = new PopupSheet("DeleteAccount")
        {
            Components = { new AccountDeletion { deletionDate = null } },
            Frame = { Title = "settings.delete_account.title", Back = { () => PopupsScheduler.Dismiss("delete_account") } },
        };
        Fill(
            sheet,
            message,
            new DesignButton("Delete")
            {
                Term = "settings.delete_account.delete",
                Style = ButtonStyle.Red,
                Clicked = { OpenVerifyPopUp },
            }
        );
        return sheet;
    }

    public static SceneObject BuildRecovery()
    {
        var dates = new LocalizedText { Term = "settings.account_recovery.dates" };
        var sheet = new PopupSheet("AccountRecovery") { Components = { new AccountDeletion { deletionDate = dates } } };
        Fill(
            sheet,
            dates,
            new DesignButton("Recover") { Term = "settings.advance_setting.recovery_account", Clicked = { AccountRecovery } },
            new DesignButton("Switch")
            {
                Term = "settings.switch_account",
                Style = ButtonStyle.Outline,
                Clicked = { SwitchAccount },
            },
            new DesignButton("Help")
            {
                Term = "settings.help",
                Style = ButtonStyle.Outline,
                Clicked = { GoToHelpCenter },
            }
        );
        return sheet;
    }

    static void Fill(PopupSheet sheet, LocalizedText message, params ReadOnlySpan<DesignButton> buttons)
    {
        var user = SignedIn.User ?? new();
        var (player, level) = (new AvatarLoginUI(PictureSize), new LocalizedText { Term = "settings.level" });
        player.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        level.SetParameter("LEVEL", user.level.ToString(CultureInfo.InvariantCulture));
        var card = new Column("Account", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children =
            {
                player,
                new("Level") { Components = { Theme.Title3.Label(Theme.BrassLight), level } },
            },
        };
        if (user.group is { name: { Length: > 0 } name })
            card.Children.Add(Club(name));
        card.Children.Add(
            new("Message")
            {
                Components =
                {
                    Theme.Body1.Label(Theme.Ivory),
                    message,
                    new LayoutElement { PreferredWidth = Theme.PopupWidth },
                },
            }
        );
        sheet.Frame.Content.Add(card);
        foreach (var button in buttons)
            sheet.Frame.Content.Add(button);
    }

    static SceneObject Club(string name) =>
        new Row("Club", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Children =
            {
                new Icon("clubs", Theme.Mist, Theme.IconSize.Small),
                new Words("Name", Theme.Body1.Label(Theme.Mist, RunTimeTextFixer.Fix(name))),
            },
        };
}

/// <summary>Stands in place of the application while a deleted account can still be had back.</summary>
sealed class AccountRecoveryScreen : ITemplate
{
    public static SceneObject Build() => AccountDeletion.BuildRecovery();
}
