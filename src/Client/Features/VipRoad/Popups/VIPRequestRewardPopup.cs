/*
 * Lets a player wish for a table in a chosen colour, in two steps. The first popup builds swatches
 * from the colours in the settings, marks one as chosen and takes a phone number; confirming opens
 * the second popup and hands both over through Render. The second works out the days, puts the
 * request together and posts it when the player agrees. The swatches only report presses and draw
 * what they are told. Whether the player is on the VIP road decides how the days are counted and
 * where the wish goes.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation;

[assembly: Template<Quorzel.VIPTiering.VIPRequestRewardPopup>("VIPRequestRewardPopup")]
[assembly: Template<Quorzel.VIPTiering.VIPConfirmPopup>("VIPConfirmPopup")]

namespace Quorzel.VIPTiering;

/// <summary>The player chooses the colour of a table of his own.</summary>
sealed class VIPRequestRewardPopup : Component, ITemplate
{
    const int InRow = 7;
    const float TableHeight = 330;

    /// <summary>
    /// Filled in WhenCreated under the colour's id, so that Choose can redraw the swatches without
    /// building them again.
    /// </summary>
    readonly Dictionary<string, VIPColor> swatches = [];

    public string choosenColor { get; private set; } = "";

    public required InputField inputField { get; init; }
    public required Image tableImage { get; init; }
    public required SceneObject colorLines { get; init; }

    /// <summary>
    /// Read from the settings at every use, not kept; without consts it is empty, so no swatch is
    /// built and no picture is found.
    /// </summary>
    static Dictionary<string, Dictionary<string, string>> Colours =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.vip_colors ?? [];

    /// <summary>
    /// Looks up the colour, then the address named by the second key, such as "table_url"; if
    /// either is missing the result is null rather than an error.
    /// </summary>
    public static string? PictureOf(string colour, string which) => Colours.GetValueOrDefault(colour)?.GetValueOrDefault(which);

    public static void Open() =>
        PopupsScheduler.Show(
            new BasePopup("vip_request_table_popup")
            {
                TemplatePath = "VIPRequestRewardPopup",
                OpenAnimation = new(PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimationTween.TopDown),
            }
        );

    public static SceneObject Build()
    {
        var (table, lines, phone, request) = (
            VIPTieringProgress.ToCome(),
            new Column("Colours", Theme.Space.BetweenTargets, Alignment.MiddleCenter),
            new InputField("Phone") { Term = "vip_request.phone", Icon = "phone" },
            new GenericButton("Request") { Surface = Theme.Buttons.Play, Term = "vip_request.request" }
        );
        var popup = new VIPRequestRewardPopup
        {
            inputField = phone,
            tableImage = table,
            colorLines = lines,
        };
        request.Component.OnClick(popup.Confirm);
        return new PopupPanel("VipRequest", "crown")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("vip_request.title"),
                new SceneObject("Table")
                {
                    Components =
                    {
                        table,
                        new LayoutElement { PreferredHeight = TableHeight },
                    },
                },
                lines,
                PopupPanel.Line("About", "vip_request.phone_about", Theme.Body2, Theme.Mist),
                phone,
                request,
            },
        };
    }

    protected override void WhenCreated()
    {
        // Submitting from the phone field goes the same way as pressing the button, so a check
        // added to Confirm holds for both.
        inputField.Component.Submitted.AddListener(_ => Confirm());
        // Sixteen colours, for example, make lines of 7, 7 and 2.
        foreach (var line in Colours.Chunk(InRow))
        {
            var row = new Row("Line", 8, Alignment.MiddleCenter);
            colorLines.Children.Add(row);
            foreach (var (id, colour) in line)
            {
                var swatch = VIPColor.Build(colour.GetValueOrDefault("color_url"), () => Choose(id));
                row.Children.Add(swatch);
                swatches[id] = swatch.Get<VIPColor>()!;
            }
        }
        // The first colour is chosen at once, so Confirm has one to hand on before a swatch is
        // pressed. It must come after the loop, or there would be no swatches yet to mark.
        if (Colours.Keys.FirstOrDefault() is { } first)
            Choose(first);
    }

    void Choose(string colour)
    {
        choosenColor = colour;
        ImageLoader.LoadSpriteToTarget(PictureOf(colour, "table_url"), tableImage);
        // Goes over every swatch, as the one chosen before must lose its mark too.
        foreach (var (id, swatch) in swatches)
            swatch.Show(isChosen: id == colour);
    }

    void Confirm()
    {
        // Until a colour is chosen nothing opens. Show may give no popup, and then Render is
        // skipped.
        if (choosenColor != "")
            PopupsScheduler
                .Show<VIPConfirmPopup>(new BasePopup(VIPConfirmPopup.ID) { TemplatePath = "VIPConfirmPopup" })
                ?.Render(choosenColor, inputField.Component.Text);
    }
}

/// <summary>One of the colours.</summary>
sealed class VIPColor : Component
{
    const float Size = 108;

    public required Image border { get; init; }
    /// <summary>
    /// Holds the group that dims the picture, not the picture itself; the border lies outside it
    /// and is not dimmed.
    /// </summary>
    public required TransparencyGroup colour { get; init; }

    public static SceneObject Build(string? picture, Action chosen)
    {
        var (border, colour) = (
            new RoundedImage
            {
                IsHollow = true,
                Radius = Corners.Pill,
                OutlineColor = Theme.BrassLight,
                OutlineWidth = 6,
            },
            VIPTieringProgress.ToCome()
        );
        ImageLoader.LoadSpriteToTarget(picture, colour);
        var dimming = new TransparencyGroup();
        var inside = new SceneObject("Colour") { Components = { colour, dimming } };
        inside.Transform.Fill(8);
        return new("Swatch")
        {
            Components =
            {
                border,
                new Button { Tints = Tints.None, Clicked = { chosen } },
                new LayoutElement { PreferredWidth = Size, PreferredHeight = Size },
                new VIPColor { border = border, colour = dimming },
            },
            Children = { inside },
        };
    }

    public void Show(bool isChosen)
    {
        // Only the alpha is switched, between 255 and 0, so the rest of the colour is kept for the
        // next time.
        border.Color = border.Color.WithAlpha(isChosen ? byte.MaxValue : (byte)0);
        colour.FadeTo(isChosen ? 1 : 0.5f, 0.25);
    }
}

/// <summary>Tells for how long the table is granted, and sends the wish.</summary>
sealed class VIPConfirmPopup : Component, ITemplate
{
    /// <summary>
    /// Confirm opens the popup under this name and the Cancel button dismisses it by the same, so
    /// the two must agree.
    /// </summary>
    public const string ID = "vip_request_confirmation_popup";

    const int DaysEach = 30;

    public required Image tableImage { get; init; }
    public required QuorzelGenericButton confirm { get; init; }
    public required LocalizedText tableLabel { get; init; }
    public required LocalizedText badgeLabel { get; init; }

    /// <summary>
    /// The details must belong to the signed-in user; those left from another account do not count,
    /// and the wish is then handled by points.
    /// </summary>
    static bool IsOnRoad =>
        SignedIn.Settings is { vip_road_enabled: true } && SignedIn.User is { } user && VIPTiering.DetailsAvailable(user.id);

    /// <summary>The milestone for which it is.</summary>
    static Milestone? Wish => VIPTiering.Current is { Milestone: { vip_request: true } current } ? current : null;

    public static SceneObject Build()
    {
        // The labels are made before the tree because each is needed twice: as a part of its
        // object and as a property that Render fills.
        var (table, tableText, badgeText) = (
            VIPTieringProgress.ToCome(),
            new LocalizedText { Term = "vip_progress.table" },
            new LocalizedText { Term = "vip_progress.badge" }
        );
        var (yes, no) = (
            new GenericButton("Confirm") { Surface = Theme.Buttons.Green, Term = "confirm" },
            new GenericButton("Cancel")
            {
                Surface = Theme.Buttons.Outline,
                Term = "cancel",
                Clicked = { static () => PopupsScheduler.Dismiss(ID) },
            }
        );
        return new PopupPanel("VipConfirm", "crown")
        {
            Components =
            {
                new VIPConfirmPopup
                {
                    tableImage = table,
                    confirm = yes.Component,
                    tableLabel = tableText,
                    badgeLabel = badgeText,
                },
            },
            Children =
            {
                PopupPanel.Header("vip_request.confirm"),
                new SceneObject("Table")
                {
                    Components =
                    {
                        table,
                        new LayoutElement { PreferredHeight = 330 },
                    },
                },
                new SceneObject("TableDays") { Components = { Theme.Title2.Label(Theme.Ivory), tableText } },
                new SceneObject("BadgeDays") { Components = { Theme.Title2.Label(Theme.Ivory), badgeText } },
                PopupPanel.Buttons(yes, no),
            },
        };
    }

    public void Render(string tableColor, string phoneNumber)
    {
        ImageLoader.LoadSpriteToTarget(VIPRequestRewardPopup.PictureOf(tableColor, "table_url"), tableImage);
        // On the road the days are 30 times the whole number of times the balance covers the
        // milestone: 250 tokens with 100 needed give 250 / 100 = 2, hence 60 days, and a balance
        // below the need gives 0. Off the road the player's points and the threshold take those
        // places. The checks for more than zero keep the division from failing; without a wish
        // milestone or a threshold the days are 0.
        var days =
            DaysEach
            * (
                IsOnRoad
                    ? Wish is { tokens_needed: > 0 and var needed }
                        ? VIPTiering.Details!.tokens_balance / needed
                        : 0
                    : UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.vip_points_threshold is > 0 and var threshold
                        ? SignedIn.User!.vip_points / threshold
                        : 0
            );
        foreach (var label in new[] { tableLabel, badgeLabel })
        {
            label.SetParameter("DAYS", days.Grouped());
            label.Count = days;
        }
        var wish = new JObject { ["color"] = tableColor };
        if (phoneNumber != "")
            wish["phone_number"] = phoneNumber;
        // The milestone is named only when the wish belongs to one on the road; otherwise the
        // request carries no such key.
        if (IsOnRoad && Wish is { } milestone)
            wish["vip_road_milestone_id"] = milestone.id;
        confirm.OnClick(() => QuorzelAPI.Ask("post", IsOnRoad ? "vip_roads/claim_milestone" : "vip_requests", wish, answer =>
            {
                // Open popups go first; the other way round the message of success would be
                // dismissed with them.
                PopupsScheduler.DismissAll();
                PopupsScheduler.Show(
                    new BasePopup("vip_request_success") { Message = I18n.RTL(answer["msg"].ToText(), maxLineLength: 35) }
                );
            }));
    }
}
