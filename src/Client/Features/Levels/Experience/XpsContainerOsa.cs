/*
 * Lists the changes to the player's weekly limit and loads them page by page. Step decides whether
 * a page is due, from isLoading, restsUntil, isOld and nextPage. A request ends in one of two
 * callbacks, both of which call End so that Step may ask again. When the limit changes, isOld
 * makes Step begin again at the first page. XpsLogRenderer builds and fills a single row.
 */
using System.Globalization;
using Quorzel.Interface;

namespace Quorzel.Shared.UI.Popups;

/// <summary>What has changed the limit, page after page as one scrolls.</summary>
sealed class XpsContainerOsa : Component
{
    /// <summary>Seconds before a page that failed is asked for again.</summary>
    const double Rest = 5;

    /// <summary>How near the end the next page is asked for, in rows.</summary>
    const int Ahead = 5;

    readonly List<XpsLogListItem> xpsLogsItems = [];

    /// <summary>Its own place: others read the first page, too.</summary>
    string? nextPage = "";
    /// <summary>
    /// Zero until a request fails for the first time. From then on it stays above zero, which makes
    /// all later requests silent.
    /// </summary>
    double restsUntil;
    /// <summary>
    /// Keeps a second request from starting while one is under way, as both would add the same
    /// page.
    /// </summary>
    bool isLoading;

    /// <summary>The limit has changed since the first page was asked for.</summary>
    bool isOld;

    public required ItemList<XpsLogListItem, XpsLogRenderer> Rows { get; init; }
    public required ListState List { get; init; }

    public static SceneObject Build()
    {
        var rows = new ItemList<XpsLogListItem, XpsLogRenderer>();
        var list = new ListView("LogList", rows) { Component = { IsLoading = true } };
        list.Components.Add(new XpsContainerOsa { Rows = rows, List = list.Component });
        return list;
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(this, static _ => SignedIn.User?.xps_data?.user_last_week_xps_limit, _ => isOld = true);

    protected override void Step()
    {
        // A list that is out of date skips the test for a next page and for the scroll position,
        // but still waits for a running request and for the rest after a failure.
        if (isLoading || Time.SinceStart < restsUntil || (!isOld && (nextPage is null || IsFarFromEnd)))
            return;
        if (isOld)
            nextPage = "";
        (isLoading, isOld) = (true, false);
        // Kept in a local, because nextPage has moved on by the time later pages are asked for.
        var isFirst = nextPage == "";
        XpsActions.FetchXpsLogs(
            nextPage!,
            page =>
            {
                if (this == null)
                    return;
                // The old rows stay on display until the new first page is here, so a reload does
                // not blank the list.
                if (isFirst)
                    xpsLogsItems.Clear();
                xpsLogsItems.AddRange(page.user_xps_limit_logs ?? []);
                // Null means that there are no more pages, and Step then asks only once the limit
                // has changed.
                nextPage = page.pagination is { has_next_page: true } more ? more.next_page_token : null;
                Rows.Data.Update(xpsLogsItems, static line => line);
                End();
            },
            () =>
            {
                // nextPage is left alone, so the same page is asked for again after the five
                // seconds.
                restsUntil = Time.SinceStart + Rest;
                if (this != null)
                    End();
            },
            isSilent: restsUntil > 0
        ); // The player has been told once.
    }

    /// <summary>
    /// The rows still hidden below are the unscrolled share of what does not fit. With a content of
    /// 3000 and a viewport of 1000, position 0.5 leaves 1000, which is more than 5 * 112 = 560 and
    /// so far; 0.8 leaves 400 and is near. An empty list is never far, which lets the first page
    /// load.
    /// </summary>
    bool IsFarFromEnd =>
        xpsLogsItems.Count > 0
        && Rows.View!.Content is { } content
        && (1 - Rows.View.VerticalPosition) * (content.Size.Y - Rows.View.Viewport.Size.Y) > Ahead * XpsLogRenderer.Height;

    void End() => (isLoading, List.IsLoading) = (false, false);
}

sealed class XpsLogRenderer : Component, IRow<XpsLogListItem>
{
    public const float Height = 112;

    /// <summary>What every week begins with is nothing special.</summary>
    const int Usual = 20_000;

    public required Label limitIncrease { get; init; }
    public required Label nameTerm { get; init; }
    public required Label createdAt { get; init; }

    public static SceneObject Build()
    {
        var (amount, name, date) = (Theme.Title2.Label(Theme.Ivory), Theme.Body1.Label(Theme.Ivory), Theme.Caption1.Label(Theme.Mist));
        (amount.Wraps, name.Wraps, date.Wraps) = (false, false, false);
        return new Row("Change", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Transform = { Size = new(0, Height) },
            Padding = new(Theme.Space.Inside, 8),
            Components =
            {
                Theme.Row.Image(Theme.Radius.Button),
                new XpsLogRenderer
                {
                    limitIncrease = amount,
                    nameTerm = name,
                    createdAt = date,
                },
            },
            Children =
            {
                new Column("Texts")
                {
                    // A preferred width of 0 with a flexible one gives the texts just what the
                    // amount leaves, so a long name cannot push it out.
                    ExpandsWidth = true,
                    Components =
                    {
                        new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                    },
                    Children = { new Words("Name", name, atStart: true), new Words("Date", date, atStart: true) },
                },
                new Words("Amount", amount),
            },
        };
    }

    public void Show(XpsLogListItem line)
    {
        limitIncrease.Text = line.amount.Grouped();
        // Green marks a real gain: 500 is green, while 0, a loss and exactly 20,000 stay white.
        limitIncrease.Color = line.amount is < 1 or Usual ? DesignConsts.WHITE : DesignConsts.GREEN;
        nameTerm.Text = I18n.T(line.name_term ?? "");
        // The seconds are read as UTC, so the date does not depend on the device's time zone, and
        // the invariant culture keeps the slashes.
        createdAt.Text = DateTimeOffset
            .FromUnixTimeSeconds(line.created_at)
            .UtcDateTime.ToString("dd/MM/yyyy", CultureInfo.InvariantCulture);
    }
}
