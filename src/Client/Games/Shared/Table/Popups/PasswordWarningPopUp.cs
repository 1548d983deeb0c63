using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.PasswordWarningPopUp>("Prefabs/Popups/Games/OldPopups/PasswordWarning")]

namespace Quorzel;

/// <summary>Asks for the password of a table before the player sits down.</summary>
public sealed class PasswordWarningPopUp : Component, ITemplate
{
    static readonly PerRun<(long Game, int Seat)> chosen = new(() => default);

    /// <summary>The screen seat that the player has chosen.</summary>
    public static int index
    {
        get => chosen.Value.Seat;
        set => chosen.Value = chosen.Value with { Seat = value };
    }

    /// <summary>The game at whose table it is.</summary>
    public static long gid
    {
        get => chosen.Value.Game;
        set => chosen.Value = chosen.Value with { Game = value };
    }

    public required TextField input { get; init; }
    public required QuorzelGenericButton joinButton { get; init; }
    public required QuorzelGenericButton cancelButton { get; init; }

    public static SceneObject Build()
    {
        var input = new InputField("Password") { Term = "ingame.password.hint", IsFirst = true };
        var join = new GenericButton("Join") { Surface = Theme.Buttons.Green, Term = "ingame.sit_here" };
        var cancel = new GenericButton("Cancel") { Surface = Theme.Buttons.Outline, Term = "cancel" };
        return new PopupPanel("PasswordWarning", "lock")
        {
            Components =
            {
                new PasswordWarningPopUp
                {
                    input = input.Component,
                    joinButton = join.Component,
                    cancelButton = cancel.Component,
                },
            },
            Children =
            {
                PopupPanel.Header("ingame.password.title"),
                PopupPanel.Line("Message", "ingame.password.message", Theme.Body1, Theme.Ivory),
                input,
                PopupPanel.Buttons(join, cancel),
            },
        };
    }

    public void JoinGame()
    {
        var password = input.Text;
        // First, since the request may bring up a popup of its own.
        PopupsScheduler.Dismiss("password_popup");
        GamesHelper.SendJoinRequest(gid, index, password);
    }

    protected override void WhenStarted()
    {
        joinButton.OnClick(JoinGame);
        input.Submitted.AddListener(_ => JoinGame());
        cancelButton.OnClick(() => PopupsScheduler.Dismiss());
    }
}
