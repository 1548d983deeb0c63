/*
 * Shows for a moment what a finished hand brought. Show compares the present scores with the old
 * ones, looks for a single winning side, and creates the template on the table; Play then fills in
 * the texts and colours, runs the animation and destroys the object. LitStar paints the star
 * behind the texts. The caller keeps nothing and need not clean up; the returned value only says
 * whether something was shown.
 */
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.HandMoment>(Quorzel.HandMoment.Path)]

namespace Quorzel;

/// <summary>The star of the cloth lights up for whoever has won a hand. The next deal doesn't wait for it, and cards lie above.</summary>
sealed class HandMoment : Component, ITemplate
{
    /// <summary>
    /// Used both to register the template and to load it in Show, so the two cannot drift apart.
    /// </summary>
    public const string Path = "Games/HandMoment";

    /// <summary>
    /// Lasts is the wait between fading in and fading out, not the whole time on screen.
    /// </summary>
    const double LightsUp = 0.15,
        NumberGrows = 0.2,
        Lasts = 2.5,
        Fades = 0.25;

    public required LitStar star { get; init; }
    public required Label side { get; init; }
    public required Label number { get; init; }
    public required SceneObject contract { get; init; }
    public required Icon mark { get; init; }

    public static SceneObject Build()
    {
        var (side, number, mark) = (
            Theme.Headline2.Label(Theme.Ivory),
            new TypeStyle(150, Bold: true).Label(Theme.BrassLight),
            new Icon("check", Theme.Mint, 40)
        );
        // Star, pill and the whole group take no rays, so the table underneath can still be used
        // meanwhile.
        var star = new LitStar { TakesRays = false };
        side.Wraps = number.Wraps = false;
        var contract = new Row("Contract", 12, Alignment.MiddleCenter)
        {
            Transform = { AnchoredPosition = new(0, -98), Size = new(0, 68) },
            Padding = new(26, 0),
            Components =
            {
                Theme.ChosenPill.Image(takesRays: false),
                new ContentFitter { Width = Fit.Preferred },
            },
            Children = { mark, PopupPanel.Line("Text", "ingame.hand.contract", Theme.Body2_Bold, Theme.Ivory) },
        };
        // The square takes 0.67 of the cloth's shorter side: a cloth of 900 by 600 gives 402. The
        // texts inside have fixed places and sizes.
        var cloth = TableLayout.Current.Cloth;
        return new("HandMoment")
        {
            Transform = { Size = new(MathF.Min(cloth.Width, cloth.Height) * 0.67f) },
            Components =
            {
                new TransparencyGroup { BlocksRays = false },
                star,
                new HandMoment
                {
                    star = star,
                    side = side,
                    number = number,
                    contract = contract,
                    mark = mark,
                },
            },
            Children =
            {
                new Words("Side", side) { Transform = { AnchoredPosition = new(0, 134), Size = new(300, 60) } },
                new Words("Number", number) { Transform = { AnchoredPosition = new(0, 30), Size = new(420, 170) } },
                contract,
            },
        };
    }

    /// <summary>Shows what the hand has brought its winners.</summary>
    /// <returns>Whether one side has won it, so that there is something to show.</returns>
    public static bool Show((int Bidder, int Bid, int Taken)? contract)
    {
        var isPartnered = PlayerScoreUI.RealPartnering();
        var scores = isPartnered ? "team_scores" : "overall_scores";
        // Without a table, or without two score lists of equal length, no gain can be worked out,
        // so nothing is shown.
        if (
            GameStore.Read(scores) is not JArray now
            || GameStore.ReadOld(scores) is not JArray before
            || now.Count != before.Count
            || Scenes.FindFirst<GameTable>() is not { } table
        )
            return false;
        // One gain per side, or per seat without partners: 12 and 30 after 10 and 30 give 2 and 0.
        int[] gains = [.. now.Zip(before, (one, other) => (int)one - (int)other)];
        // Spreads the gains over all seats, as StandingOf is given them by seat: 2 and 0 at a
        // table of four become 2, 0, 2, 0.
        var seats = new JArray(Enumerable.Range(0, GameStore.GetNumPlayers()).Select(seat => gains[seat % gains.Length]));
        // Standing 1 marks winners and -1 losers. There must be exactly one winning side, and if
        // it gained 0, exactly one losing side whose number can be shown instead.
        int[] SidesWith(int standing) =>
            [.. Enumerable.Range(0, gains.Length).Where(side => Math.Sign(TeamScores.StandingOf(side, seats)) == standing)];
        // Where the winners get nothing, the others pay.
        if (SidesWith(1) is not [var winner] || (gains[winner] == 0 && SidesWith(-1).Length != 1))
            return false;
        // If side 0 wins with 0 and side 1 alone gets 13, shown is 1 and the number is that of the
        // loser.
        var shown = gains[winner] != 0 ? winner : SidesWith(-1)[0];
        // The remainder turns a seat into its side: with two gains seat 2 belongs to side 0, while
        // with one gain per seat it stays 2.
        var isMine = GameStore.IAmPlaying() && GameStore.GetMyIndex() % gains.Length == shown;
        // Partners read "us" or "them". Others read a login, which for a watched partnership is
        // that of the side's first seat only.
        var name =
            isPartnered && GameStore.IAmPlaying()
                ? I18n.T(isMine ? "ingame.score.us" : "ingame.score.them")
                : RunTimeTextFixer.Fix(GameStore.GetPlayer(shown)?["login"].ToText() ?? "");
        // isLost tells Play that the number belongs to the side that pays, not to the winner.
        Resources
            .Load<Template>(Path)!
            .Create(table.Object)
            .Get<HandMoment>()!
            .Play(name, gains[shown], isMine, isLost: shown != winner, contract);
        return true;
    }

    /// <summary>
    /// The number always carries a sign, such as +5 or -5, whatever the culture; zero reads +0.
    /// </summary>
    void Play(string name, int gain, bool isMine, bool isLost, (int Bidder, int Bid, int Taken)? bid)
    {
        (side.Text, number.Text) = (name, gain.ToString("+0;-0", CultureInfo.InvariantCulture));
        // Only a hand won by the player's own side glows. A loss is coral even if it is his own.
        star.IsGlowing = isMine && !isLost;
        star.Color = number.Color =
            isLost ? Theme.Coral
            : isMine ? Theme.BrassLight
            : Theme.Ivory;
        contract.SetActive(bid is not null);
        if (bid is { } known)
        {
            // Sides are told by odd and even seats here, so with the bidder at seat 1 the player
            // at seat 3 reads the "us" wording; watchers get the neutral one.
            var text = contract.GetInChildren<LocalizedText>()!;
            text.Term =
                !GameStore.IAmPlaying() ? "ingame.hand.contract"
                : GameStore.GetMyIndex() % 2 == known.Bidder % 2 ? "ingame.hand.contract.us"
                : "ingame.hand.contract.them";
            text.SetParameter("WHO", GameStore.GetPlayer(known.Bidder)?["login"].ToText() ?? "");
            text.SetParameter("BID", known.Bid.ToString(CultureInfo.InvariantCulture));
            text.SetParameter("TAKEN", known.Taken.ToString(CultureInfo.InvariantCulture));
            // Reaching the bid is enough: 4 taken on a bid of 4 gets the check, 3 gets the cross.
            var isMade = known.Taken >= known.Bid;
            (mark.Image.Sprite, mark.Image.Color) = (Icon.Load(isMade ? "check" : "close"), isMade ? Theme.Mint : Theme.Coral);
        }
        var group = Object.Get<TransparencyGroup>()!;
        // Transparency and scale are set before the sequence starts, so it begins invisible and
        // slightly small. OutBack lets the number grow a little past its size before it settles.
        group.Alpha = 0;
        number.Transform.LocalScale = new Vector3(0.8f);
        Tweens
            .Sequence()
            .Append(group.FadeTo(1, LightsUp))
            .Join(number.Transform.ScaleTo(1, NumberGrows).Ease(Ease.OutBack))
            .Interval(Lasts)
            .Append(group.FadeTo(0, Fades))
            .Call(Object.Destroy);
    }
}

/// <summary>The double line of the cloth's star, lit from within.</summary>
sealed class LitStar : Graphic
{
    /// <summary>
    /// Glow and Line are stroke widths; Softness is the sigma of the blur.
    /// </summary>
    const float Glow = 16,
        Softness = 14,
        Line = 4;

    [Copied]
    bool isGlowing;

    public bool IsGlowing
    {
        get => isGlowing;
        set => Set(ref isGlowing, value);
    }

    /// <summary>
    /// The blur reaches past the graphic's bounds, so three sigmas, 42 units, are allowed for it.
    /// </summary>
    protected override float Overflow => 3 * Softness;

    protected override bool HasSoftEdges => true;

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        // The radius comes from the width alone, which suits the square that Build gives. Taking
        // off Line keeps the outer stroke inside: a width of 400 gives 196.
        var (middle, radius) = (new SKPoint(context.Size.X / 2, context.Size.Y / 2), context.Size.X / 2 - Line);
        using var outer = EightStar.Around(middle, radius);
        using var inner = EightStar.Around(middle, radius * 0.91f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            StrokeJoin = SKStrokeJoin.Round,
            Color = context.Fade(Theme.ClothDeep.WithAlpha(140)),
        };
        // The dark ground is filled first, while the paint still fills; the same paint then turns
        // to strokes, with the glow beneath the sharp lines.
        canvas.DrawPath(inner, paint);
        paint.IsStroke = true;
        if (isGlowing)
        {
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Softness);
            (paint.MaskFilter, paint.StrokeWidth, paint.Color) = (soft, Glow, context.Fade(Theme.Brass.WithAlpha(128)));
            canvas.DrawPath(outer, paint);
            canvas.DrawPath(inner, paint);
            // The filter must be taken off before the last two paths, or they would be blurred
            // too, and before soft is disposed at the end of this block.
            paint.MaskFilter = null;
        }
        (paint.StrokeWidth, paint.Color) = (Line, context.Fade(Color));
        canvas.DrawPath(outer, paint);
        canvas.DrawPath(inner, paint);
    }
}
