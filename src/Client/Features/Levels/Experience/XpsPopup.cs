/*
 * Shows the week's points against their limit, with the time left, the boosters and the log of
 * changes. Build makes the sheet and hands its parts to the component. WhenCreated fetches the
 * data and draws it for the first time; after that, WhenEnabled follows the user's data and draws
 * each change. Both end in RenderUI, which compares the limit with the one drawn before and either
 * writes it or lets ShowChange celebrate it.
 */
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Shared.UI.Popups.XpsPopup>("XpsPopup")]

namespace Quorzel.Shared.UI.Popups;

/// <summary>How many points have counted this week, the boosters that raise the limit, and what has changed it so far.</summary>
sealed class XpsPopup : Component, ITemplate
{
    public const string ID = "xps_new_popup";

    /// <summary>
    /// The name under which the toast's routine is started and stopped, so both calls must use it.
    /// </summary>
    const string Toast = "showToast",
        Idle = "Idle",
        Gain = "Gain";
    const float HatSize = 170;

    /// <summary>
    /// True until the first drawing. It keeps followed data out until the popup's own fetch has
    /// answered, and the first numbers from being animated.
    /// </summary>
    bool firstTime = true;
    /// <summary>
    /// The limit last drawn, from which the next change is counted. It means nothing while
    /// firstTime is true.
    /// </summary>
    int oldLimit;

    public required CountDownTimer timer { get; init; }
    public required Label currentXps { get; init; }
    public required Label xpsLimit { get; init; }
    public required QuorzelGenericButton infoButton { get; init; }

    /// <summary>Pulses when the limit rises.</summary>
    public required SceneObject xpsBoosterHolder { get; init; }
    public required SkeletonPlayer Hat { get; init; }
    public required ProgressBar Bar { get; init; }

    /// <summary>All that needs an answer first.</summary>
    public required SceneObject drawer { get; init; }

    public static SceneObject Build()
    {
        var (current, limit, left) = (
            Theme.Display3.Label(Theme.Ivory),
            Theme.Display3.Label(Theme.BrassLight),
            Theme.Body2.Label(Theme.Mist)
        );
        (current.Wraps, limit.Wraps, left.Wraps) = (false, false, false);
        var info = new IconButton("Info", "info");
        var hat = new SkeletonPlayer
        {
            Skeleton = Resources.Load<Skeleton>("Skeletons/Hat"),
            FirstAnimation = Idle,
            LoopsFirst = true,
        };
        // Both numbers share this object, so that they pulse as one and the toast can be placed by
        // it.
        var numbers = new SceneObject("Numbers")
        {
            Components = { new HorizontalGroup { Alignment = Alignment.MiddleLeft } },
            Children = { new Words("Current", current), new Words("Limit", limit) },
        };
        // It has nothing to count until WhenCreated starts it with the time left from the answer.
        var countDown = new CountDownTimer
        {
            endsAtText = left,
            timerSettings = new() { showNumOfDays = true },
        };
        var head = new Row("Head", Theme.Space.BetweenBlocks)
        {
            Padding = new(Theme.Space.Inside, Theme.Space.BetweenTargets),
            Components = { Theme.Row.Image(Theme.Radius.Panel) },
            Children =
            {
                new SceneObject("Hat")
                {
                    Components =
                    {
                        new Image { TakesRays = false },
                        hat,
                        new LayoutElement { Width = HatSize, Height = HatSize },
                    },
                },
                new Column("Texts", 4, Alignment.MiddleLeft)
                {
                    Grows = true,
                    Children =
                    {
                        numbers,
                        new Words("Word", Theme.Body2, Theme.Mist, wraps: true) { Term = "xps.this_week" },
                        new Words("Left", left) { Components = { countDown } },
                    },
                },
                info,
            },
        };
        var bar = new ProgressBar("Progress");
        var log = XpsContainerOsa.Build();
        // Starts inactive, and RenderUI activates it, so the boosters and the log do not show
        // before there is data.
        var drawer = new Column("Drawer", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children =
            {
                XpsBoostersContainer.Build(),
                new SectionHeader("Log") { Term = "xps.log" },
                log,
            },
        };
        var popup = new SceneObject("XpsPopup")
        {
            Components =
            {
                new XpsPopup
                {
                    timer = countDown,
                    currentXps = current,
                    xpsLimit = limit,
                    infoButton = info.Component,
                    xpsBoosterHolder = numbers,
                    Hat = hat,
                    Bar = bar,
                    drawer = drawer,
                },
            },
            // It slides in as a whole.
            Children =
            {
                new PopupSheet("Sheet")
                {
                    Frame =
                    {
                        Title = "xps.title",
                        Back = { static () => PopupsScheduler.Dismiss(ID) },
                        Content = { head, bar, drawer },
                    },
                },
            },
        };
        popup.Transform.Fill();
        return popup;
    }

    protected override void WhenCreated()
    {
        infoButton.OnClick(XpsPopupsHelper.ShowXpsInfoPopup);
        XpsActions.FetchLimitAndBoosters(data =>
        {
            // The popup may have been closed while the request ran.
            if (this == null)
                return;
            // The time left is a span, so the moment of the answer is passed along as the point it
            // runs from.
            timer.StartTimer(data.time_left, (float)Time.SinceStart, null);
            RenderUI(data);
        });
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            static _ => SignedIn.User?.xps_data,
            data =>
            {
                // What an earlier popup has learnt may be old. Other news would break into the numbers that count up.
                if (data is not null && !firstTime)
                    RenderUI(data);
            },
            onlyNew: true
        );

    /// <summary>
    /// The toast waits before it reads the numbers' place, and must not wake up after the popup is
    /// gone.
    /// </summary>
    protected override void WhenDestroyed() => Routines.Stop(Toast);

    void RenderUI(XpsData data)
    {
        drawer.SetActive(true);
        var limit = data.user_last_week_xps_limit;
        currentXps.Text = $"{data.user_xps.Grouped()}/";
        // The bar's maximum is kept at 1 or more, so that a limit of zero does not leave it
        // without a range.
        Bar.Component.SetFill(data.user_xps, Math.Max(1, limit), showText: false, animate: !firstTime);
        // A first 20,000 is simply written. If 25,000 follows, it is counted up to by ShowChange,
        // and a second 25,000 is written again without any show. A limit below 1 is also just
        // written.
        if (firstTime || limit == oldLimit || limit < 1)
            xpsLimit.Text = limit.Grouped();
        else
            ShowChange(limit);
        (firstTime, oldLimit) = (false, limit);
    }

    /// <summary>
    /// Must run before RenderUI stores the new limit, since it needs oldLimit to be the previous
    /// one.
    /// </summary>
    void ShowChange(int limit)
    {
        // The difference is worked out here and not in the routine, because oldLimit already holds
        // the new limit when the toast appears.
        Routines.Start(TellOfMore(limit - oldLimit), Toast);
        var place = xpsBoosterHolder.Transform;
        // The numbers grow within 0.2 seconds and shrink again from 0.6 on, which is as long as
        // the count below takes.
        place.ScaleTo(1.2f, 0.2).Ease(Ease.OutCubic);
        place.ScaleTo(1, 0.4).Ease(Ease.InCubic).After(0.6);
        Hat.Play(Gain);
        // Without this the hat would not go back to its idle loop after the one-time gain.
        Hat.Queue(Idle, loops: true);
        xpsLimit.DOTextInt(oldLimit, limit, 0.6, static number => number.Grouped());
    }

    IEnumerator<Wait> TellOfMore(int more)
    {
        // Lets the numbers finish growing before the toast appears at them.
        yield return Wait.Seconds(0.2);
        // The two-part format writes the sign for a rise as well: 5000 becomes +5,000 and -5000
        // becomes -5,000, with the separator of the current culture. A rise is green and a fall
        // white; zero does not occur, as RenderUI calls ShowChange only for a different limit.
        ToastMessage.ToastAMessage(
            $"{more:+#,##0;-#,##0}",
            xpsBoosterHolder.Transform,
            1.3f,
            1.2f,
            50,
            more > 0 ? DesignConsts.GREEN : DesignConsts.WHITE
        );
    }
}
