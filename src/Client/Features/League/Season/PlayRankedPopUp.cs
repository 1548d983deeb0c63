/*
 * Decides what a press on the ranked button leads to, and builds the two popups it may open.
 * PlayRankedPopUp reads the league slice at the moment of the press and then shows the hours, asks
 * for a code or joins. The popups are found by their template paths, so each TemplatePath must
 * match the path registered for its type in the attributes below. PromoPopUp joins with the code
 * that was typed, while ScheduleRenderer follows the season in the same slice and fills its rows
 * and texts from it.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.PromoPopUp>("Leagues/PromoCodePopUp")]
[assembly: Template<Quorzel.ScheduleRenderer>("Leagues/PlayingTimesSchedulePopUp")]

namespace Quorzel;

/// <summary>Joins a ranked game, or tells when one can.</summary>
sealed class PlayRankedPopUp : Component
{
    public required GenericButton btn { get; init; }

    /// <summary>Pale outside of the hours of play, but a press tells them.</summary>
    public bool IsOpen
    {
        get;
        // OnPointerClick tests the same value, so the colour and the effect of a press change
        // together.
        set
        {
            field = value;
            btn.Surface = value ? Theme.Buttons.Play : Theme.Buttons.SolidGrey;
        }
    }

    public static void ShowSchedule() =>
        PopupsScheduler.Show(new BasePopup("leagues_playing_schedule") { TemplatePath = "Leagues/PlayingTimesSchedulePopUp" });

    public void OnPointerClick()
    {
        var slice = UniduxWrapper.State.GetState<LeagueState>();
        // Without a season a press does nothing, not even show the hours.
        if (slice.league is not { } season)
            return;
        // The order matters: outside the hours the schedule comes up even if a code would be
        // needed. Inside them the code is asked for when the season has codes and no rank is
        // known, and a leaderboard that is null counts as no rank.
        if (!IsOpen)
            ShowSchedule();
        else if (season.has_codes && slice.leaderboard?.my_rank is null)
            PopupsScheduler.Show(new BasePopup(PromoPopUp.Id) { TemplatePath = "Leagues/PromoCodePopUp" });
        else
            LeagueActions.JoinZozura(null);
    }

    protected override void WhenCreated() => btn.Component.OnClickAction(OnPointerClick);
}

/// <summary>Whoever plays his first ranked game of an invited season enters its code.</summary>
sealed class PromoPopUp : Component, ITemplate
{
    /// <summary>
    /// The popup is shown and dismissed under this one id, so both sides must use the constant.
    /// </summary>
    public const string Id = "leagues_promo_code_pop_up";

    public required TextField promoCodeInput { get; init; }

    public static SceneObject Build()
    {
        var code = new InputField("Code") { Term = "season.code" };
        // The popup keeps the text field of the very input placed among the children below, which
        // is how Confirm can read what was typed.
        var popup = new PromoPopUp { promoCodeInput = code.Component };
        return new PopupPanel("SeasonCode", "code")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("season.code.title"),
                code,
                new DesignButton("Confirm") { Term = "confirm", Clicked = { popup.Confirm } },
            },
        };
    }

    /// <summary>
    /// Reached from the button and from submitting the field. It joins without waiting here for an
    /// outcome, then closes the popup.
    /// </summary>
    public void Confirm()
    {
        LeagueActions.JoinZozura(new JObject { ["promo_code"] = promoCodeInput.Text });
        PopupsScheduler.Dismiss(Id);
    }

    protected override void WhenStarted() => promoCodeInput.Submitted.AddListener(_ => Confirm());
}

/// <summary>The hours in which ranked games are played, and how long the season goes on.</summary>
sealed class ScheduleRenderer : Component, ITemplate
{
    const float Height = 760;

    public required ItemList<string, HourRow> hours { get; init; }
    public required LocalizedText endStatus { get; init; }
    public required GenericButton moreInfo { get; init; }

    public static SceneObject Build()
    {
        var (rows, status, more) = (
            new ItemList<string, HourRow>(),
            new LocalizedText { Term = "season.days_left" },
            new GenericButton("MoreInfo")
            {
                Surface = Theme.Buttons.Outline,
                Icon = "info",
                Term = "season.more",
            }
        );
        var list = new ListView("List", rows);
        list.Transform.Fill();
        return new PopupPanel("Schedule", "timer")
        {
            Components =
            {
                new ScheduleRenderer
                {
                    // These are the same objects that are placed among the children, so what Show
                    // writes to them is what the popup displays.
                    hours = rows,
                    endStatus = status,
                    moreInfo = more,
                },
            },
            Children =
            {
                PopupPanel.Header("season.hours"),
                new SceneObject("EndStatusMessage") { Components = { Theme.Body1.Label(Theme.Mist), status } },
                new SceneObject("Hours") { Components = { new LayoutElement { Height = Height } }, Children = { list } },
                more,
            },
        };
    }

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, state => state.GetState<LeagueState>().league, Show);

    void Show(League? season)
    {
        // A null season leaves the last contents standing instead of emptying the popup.
        if (season is null)
            return;
        hours.Data.Reset(season.intervals ?? []);
        // The line is hidden once the season has ended, so the count of days worked out below is
        // then not seen.
        endStatus.Object.SetActive(!season.leagueEnded());
        // A part of a day counts as a whole one: 2.1 days left are told as 3, and a last hour as
        // 1.
        var days = Math.Ceiling((season.ends_at - TimeAgo.ConvertToUnixTimestamp(Time.UtcNow)) / TimeAgo.DAY);
        endStatus.SetParameter("days", days.ToString("0", System.Globalization.CultureInfo.InvariantCulture));
        moreInfo.Object.SetActive(!string.IsNullOrEmpty(season.web_url));
        // The season is captured, so the page opened is the one of the season shown last. The
        // null-forgiving mark rests on the line above, which hides the button when there is no
        // address.
        moreInfo.Component.OnClickAction(() => WebView.LoadUrl(season.web_url!, I18n.T("season.title")));
    }
}

/// <summary>An hour of play.</summary>
sealed class HourRow : Component, IRow<string>
{
    public required Label timeText { get; init; }

    public static SceneObject Build()
    {
        var row = new ListRow("Hour");
        row.Components.Add(new HourRow { timeText = row.Title });
        return row;
    }

    public void Show(string item)
    {
        // The item must be a whole hour written as a number, since Parse throws on anything else.
        var hour = int.Parse(item, System.Globalization.CultureInfo.InvariantCulture);
        // The remainder wraps the last hour of the day: "9" gives "09:00 - 10:00" and "23" gives
        // "23:00 - 00:00".
        timeText.Text = string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{hour:00}:00 - {(hour + 1) % 24:00}:00");
    }
}
