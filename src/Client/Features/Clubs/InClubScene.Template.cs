using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.InClubScene>("Scenes/InClubNew")]

namespace Quorzel;

sealed partial class InClubScene : ITemplate
{
    const float EmoteSize = 240,
        StripHeight = 104;

    public static SceneObject Build()
    {
        var (bar, chat, loading) = (ClubHomeBar.Build(), new Conversation("ClubChat"), new LoadingStar());
        var (guest, coffee) = (MakeGuest(), new EmotePicture(EmoteSize));
        coffee.Components.Add(new Button { Tints = Tints.None, Clicked = { coffee.Component.Play } });
        var pending = Notice("Pending", "clubs.club_creation_approval", coffee);
        pending.Components.Add(new ApprovalNews());
        var noChat = Notice("NoChat", "inclub.guests.no_chat", new Icon("chat-mute", Theme.Mist, 120));
        noChat.Components.Add(new LayoutElement { FlexibleHeight = 1 });
        var home = new Column("Home", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Children = { InMiddle(bar), InMiddle(guest.strip), chat, noChat, pending },
        };
        home.Transform.Fill();
        var pages = new SceneObject("Pages");
        pages.Transform.Fill();
        var screen = new InClubScene
        {
            bar = bar.Get<ClubHomeBar>()!,
            guest = guest,
            home = home,
            loading = loading,
            chat = chat,
            pending = pending,
            coffee = coffee.Component,
            noChat = noChat,
            pages = pages,
        };
        // The voice room stays in sight above every page.
        var panel = new Column("Panel", Theme.Space.BetweenTargets)
        {
            Padding = new(0, 0, ScreenFrame.BelowBars, 0),
            ExpandsWidth = true,
            Children =
            {
                InClubVoice.Build(),
                new SceneObject("Body") { Components = { new LayoutElement { FlexibleHeight = 1 } }, Children = { home, pages, loading } },
            },
        };
        panel.Transform.Fill();
        var scene = new SceneObject("InClub") { Components = { screen, guest, new InClubRouteRenderer() }, Children = { panel } };
        scene.Transform.Fill();
        return scene;
    }

    static InClubGuest MakeGuest()
    {
        var warning = new LocalizedText { Term = "inclub.guests.time_left" };
        var join = new DesignButton("BecomeMember")
        {
            Term = "inclub.guest.join_club",
            Size = ButtonSize.Small,
            Clicked = { () => ins?.OpenClubInfo("Info") },
        };
        var leave = new DesignButton("LeaveGuest")
        {
            Term = "inclub.guests.leave",
            Size = ButtonSize.Small,
            Style = ButtonStyle.Outline,
            Clicked = { InClubGuest.LeaveGuest },
        };
        var strip = new Row("Guest", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            Padding = new(Theme.Space.BetweenBlocks, 8),
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Button),
                new LayoutElement
                {
                    MinWidth = 0,
                    PreferredWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
                    FlexibleWidth = 0,
                    Height = StripHeight,
                },
            },
            Children =
            {
                new Words("Time", Theme.Caption1, Theme.BrassLight, atStart: true, wraps: true) { Component = warning, Grows = true },
                join,
                leave,
            },
        };
        return new()
        {
            strip = strip,
            warning = warning,
            ways = [join, leave],
        };
    }

    /// <summary>The chat goes from edge to edge, what lies above it doesn't.</summary>
    static SceneObject InMiddle(SceneObject part) =>
        new(part.Name + "Row")
        {
            Components =
            {
                new HorizontalGroup { Padding = new(Theme.Space.ScreenMargin, 0), Alignment = Alignment.MiddleCenter },
            },
            Children = { part },
        };

    static SceneObject Notice(string name, string term, SceneObject picture) =>
        new Column(name, Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Padding = new(Theme.Space.ScreenMargin, Theme.Space.Inside),
            Children =
            {
                picture,
                new Words("Text", Theme.Body1, Theme.Ivory, wraps: true)
                {
                    Term = term,
                    Components = { new LayoutElement { PreferredWidth = 800 } },
                },
            },
        };
}
