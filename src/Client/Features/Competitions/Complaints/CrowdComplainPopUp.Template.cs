using System.Numerics;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using SkiaSharp;

[assembly: Template<Quorzel.CrowdComplainPopUp>(Quorzel.CrowdComplainPopUp.Path)]

namespace Quorzel;

sealed partial class CrowdComplainPopUp : ITemplate
{
    public const string Path = "Competitions/CrowdComplainPopUp";

    const float TableScale = 1.2f,
        TableRoom = 350,
        TextRoom = 250;

    /// <summary>The header above the room stays in use.</summary>
    const float BelowHeader = 172;

    static readonly SKColor scrim = SKColors.Black.WithAlpha(190);

    public static SceneObject Build()
    {
        var (kinds, players, countdown) = (new ToggleGroup(), TreeTable.Build("Players"), CompetitionCountdown.Build());
        players.Transform.LocalScale = new(TableScale);
        var form = new CrowdComplainPopUp
        {
            cheatToggle = Kind("Cheating", "avoid", "in_competition.popups.submit_a_complaint.cheating", kinds),
            badPartnerToggle = Kind("BadPartner", "partner", "in_competition.popups.submit_a_complaint.bad_partner", kinds),
            table = players.Get<TreeTable>()!,
            description = new("Description", TextRoom, Longest) { Term = "in_competition.reason.placeholder" },
            countdown = countdown.Get<CompetitionCountdown>()!,
        };
        var panel = new PopupPanel("Complaint", icon: null)
        {
            Children =
            {
                PopupPanel.Header("in_competition.popups.crowd.title"),
                PopupPanel.Line("Message", "in_competition.popups.crowd.message", Theme.Body2, Theme.Mist),
                countdown,
                new SceneObject("TablePlace") { Components = { new LayoutElement { Height = TableRoom } }, Children = { players } },
                new Row("Kinds", Theme.Space.BetweenTargets, Alignment.UpperLeft)
                {
                    ExpandsWidth = true,
                    Components = { kinds },
                    Children = { form.cheatToggle.Object, form.badPartnerToggle.Object },
                },
                form.description,
                new GenericButton("Watch")
                {
                    Term = "in_competition.popups.recording",
                    Icon = "play",
                    Surface = Theme.Buttons.SolidGrey,
                    Height = Theme.ButtonHeight.Medium,
                    Type = Theme.ButtonM,
                    Spacing = 16,
                    Clicked = { form.WatchGameClicked },
                },
                PopupPanel.Buttons(
                    new DesignButton("Submit")
                    {
                        Term = "in_competition.popups.submit_a_complaint.submit",
                        Clicked = { form.SubmitComplain },
                    },
                    new DesignButton("Withdraw")
                    {
                        Term = "in_competition.popups.crowd.close_complain_submit",
                        Style = ButtonStyle.Outline,
                        Clicked = { form.CloseComplain },
                    }
                ),
            },
        };
        panel.Group.Spacing = Theme.Space.BetweenBlocks;
        panel.Corner.ActiveSelf = false;
        var place = new SceneObject("Place")
        {
            Transform =
            {
                AnchorMax = Vector2.One,
                Pivot = Vector2.Zero,
                SizeDelta = new(0, -BelowHeader),
            },
            Children = { panel },
        };
        place.Transform.AnchorMin = Vector2.Zero;
        var cover = new SceneObject("CrowdComplain")
        {
            Components =
            {
                form,
                new Image { Color = scrim },
            },
            Children = { place },
        };
        cover.Transform.Fill();
        return cover;
    }

    static Toggle Kind(string name, string icon, string term, ToggleGroup group)
    {
        var face = Theme.Row.Image(Theme.Radius.Button);
        var chosen = new SceneObject("Chosen")
        {
            Components =
            {
                new RoundedImage
                {
                    IsHollow = true,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 4,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        chosen.Transform.Fill();
        var toggle = new Toggle
        {
            Target = face,
            Mark = chosen,
            Group = group,
        };
        _ = new Row(name, Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Components =
            {
                face,
                toggle,
                new LayoutElement
                {
                    Height = Theme.Space.TouchTarget,
                    PreferredWidth = 0,
                    FlexibleWidth = 1,
                },
            },
            Children =
            {
                chosen,
                new Icon(icon, Theme.BrassLight, Theme.IconSize.Medium),
                new SceneObject("Name")
                {
                    Components =
                    {
                        Theme.Body1.Label(Theme.Ivory),
                        new LocalizedText { Term = term },
                    },
                },
            },
        };
        return toggle;
    }
}
