/*
 * Composes the top of a profile from a cover frame, a round picture with its star and enlarge
 * button, and the lines with name, country and number. The constructor builds the parts once and
 * hands positions to Arrange, which can be called again with other HeadPlaces to move and scale
 * them. ShowFacts fills in level and country from the player's record. Star, Lines and Country
 * start inactive; ShowFacts activates only Country, so the other two are the caller's to show.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>Who it is: the picture over the cover, the name, the level and the country.</summary>
sealed class ProfileHead : KitObject
{
    const float PictureSize = 280,
        StarSize = 108,
        FlagWidth = 46,
        Foot = 190,
        SideWidth = 160,
        CoverRatio = 2;

    readonly LayoutElement room = new();
    readonly VerticalGroup order = new() { Spacing = 6 };
    readonly SceneObject frame,
        coverContent = new("CoverContent") { Components = { new Upright() } };

    public ProfileHead(bool isWide)
        : base("Head")
    {
        Margin = isWide ? Theme.Space.Inside : Theme.Space.ScreenMargin;
        // The cover component sits on the picture object but gets a separate parent for its
        // content, which lies between the picture and the foot.
        Cover = new() { addressableCoverParent = coverContent };
        var picture = new SceneObject("Cover")
        {
            Components =
            {
                new Image { Sprite = ProfileCover.UsualCover, TakesRays = false },
                new AspectFitter { Mode = AspectMode.CoverParent, Ratio = CoverRatio },
                new Upright(),
                Cover,
            },
        };
        var foot = new SceneObject("Foot")
        {
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Night.WithAlpha(0), Theme.Night.WithAlpha(217)), TakesRays = false },
            },
        };
        (foot.Transform.AnchorMin, foot.Transform.AnchorMax, foot.Transform.Pivot, foot.Transform.SizeDelta) = (
            default,
            new(1, 0),
            new(0.5f, 0),
            new(0, Foot)
        );
        // The order matters: the foot comes last, so that its gradient darkens both the usual
        // cover and the content above it, behind the name.
        frame = new("CoverFrame") { Children = { picture, coverContent, foot } };
        if (isWide)
        {
            // The page's upper corner is round.
            frame.Components.Add(new RoundedImage { Radius = new(Theme.Radius.Popup, 0, 0, 0), TakesRays = false });
            // The rounded image only lends its shape to the mask and is not itself drawn.
            frame.Components.Add(new ShapeMask { ShowsGraphic = false });
        }
        else
        {
            frame.Components.Add(new RectangleMask());
            // The gradient is turned by 180 degrees times the edge, so both sides are dark at the
            // outer border and clear towards the middle.
            SceneObject[] sides = [Side(0), Side(1)];
            frame.Components.Add(new FadingSides { Sides = sides });
            foreach (var side in sides)
                frame.Children.Add(side);
        }
        coverContent.Transform.Fill();

        Picture.Rim.OutlineColor = Theme.Brass;
        Picture.Rim.OutlineWidth = 8;
        if (I18n.IsCurrentLangRTL() && Picture.Object.FindDeepChild("Badge") is { Transform: var worn })
            // The star lies where reading ends.
            worn.AnchorMin = worn.AnchorMax = new(0.85f, 0.15f);
        Level.Wraps = false;
        // The anchor puts the star's middle on the picture's rim: 0.37 from the centre both across
        // and down is about 0.52 of the width, where the circle's radius is 0.5.
        Star = new Artwork("Marks/badge-level", StarSize, name: "Level")
        {
            Object = { ActiveSelf = false },
            Transform = { AnchorMin = new(0.87f, 0.13f), AnchorMax = new(0.87f, 0.13f) },
            Children = { new Words("Number", Level) },
        };
        // The button covers the whole face and comes before the star among the children.
        Enlarge.Object.Transform.Fill();
        Face = new("Face")
        {
            Transform = { Size = new(PictureSize) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { Picture, Enlarge.Object, Star },
        };

        // The flag's box is 46 wide and two thirds of that high, about 30.7; the image keeps its
        // own proportions within it.
        Country = new Row("Country", 16, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Children = { new Artwork("Flag", Flag, FlagWidth, FlagWidth * 2 / 3), new Words("CountryName", CountryName) },
        };
        Lines = new("Lines")
        {
            ActiveSelf = false,
            Components = { order },
            Children =
            {
                Name,
                new Row("Facts", 20, Alignment.MiddleCenter) { Children = { Country, Number } },
            },
        };
        Components.Add(room);
        Children.Add(frame);
        Children.Add(Face);
        Children.Add(Lines);
        // Comes last because Arrange reads Margin and moves frame, Face and Lines, which must all
        // be assigned by then.
        Arrange(isWide ? HeadPlaces.Wide : HeadPlaces.Tall);
    }

    public float Margin { get; }

    /// <summary>The picture with all that lies on it.</summary>
    public SceneObject Face { get; }

    /// <summary>What is seen once the server has answered, as the lines.</summary>
    public SceneObject Star { get; }

    public SceneObject Lines { get; }

    public ProfileCover Cover { get; }

    /// <summary>
    /// Set by an initializer, as are Level, Flag and the others like it; these run before the
    /// constructor's body, which can therefore use them.
    /// </summary>
    public PlayerPicture Picture { get; } = new(PictureSize);

    public Button Enlarge { get; } = MakeEnlarge();

    public PlayerName Name { get; } = new(Theme.Display3);

    Label Level { get; } = Theme.Body2_Bold.Label(Theme.BrassLight);

    public SceneObject Country { get; }

    Image Flag { get; } = new() { KeepsProportions = true, TakesRays = false };

    Label CountryName { get; } = Theme.Body2.Label(Theme.Mist);

    public PlayerNumber Number { get; } = new();

    /// <summary>The level and, if it is known, the country.</summary>
    public void ShowFacts(User player)
    {
        Level.Text = player.level.ToString(CultureInfo.InvariantCulture);
        // Without a country the row keeps the state it has, which is inactive from the start.
        if (player.country is null)
            return;
        Country.SetActive(true);
        // Only English takes the plain country name, other languages the Arabic one; a missing
        // name becomes empty text.
        CountryName.Text = I18n.Ours((I18n.CurrentFamilyLanguage() == "en" ? player.country : player.ar_country) ?? "");
        // Constants may not be there yet or may lack this code; then the name stands without a
        // flag being loaded.
        if (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.GetCountryFlag(player.country_code) is { } flag)
            ImageLoader.LoadSpriteToTarget(flag, Flag);
    }

    /// <summary>
    /// Each value is set outright and not added to the last, so repeated calls do not build up.
    /// </summary>
    public void Arrange(in HeadPlaces places)
    {
        room.Height = places.Height;
        FromAbove(frame.Transform, 0, places.Cover);
        // The face keeps its built size of 280 and is scaled, so rim and star shrink along with
        // it: a picture of 140 gives a scale of 0.5.
        var (picture, scale) = (Face.Transform, places.Picture / PictureSize);
        picture.AnchorMin = picture.AnchorMax = new(places.IsBeside ? 0 : 0.5f, 1);
        // Places count downwards from the top, while the transform's Y grows upwards, hence the
        // minus.
        picture.AnchoredPosition = new(places.Middle.X, -places.Middle.Y);
        picture.LocalScale = new(scale, scale, 1);
        FromAbove(Lines.Transform, places.Name, places.Height - places.Name);
        // Beside the picture, the lines begin 50 after its right side: with a middle at 200 and a
        // picture of 280, that is 200 + 140 + 50 = 390. Below it they begin at the margin.
        var start = places.IsBeside ? places.Middle.X + places.Picture / 2 + 50 : Margin;
        // Must follow FromAbove, which sets size and position across the full width and would undo
        // these insets. Only X changes, so top and height stay.
        Lines.Transform.OffsetMin = Lines.Transform.OffsetMin with { X = start };
        Lines.Transform.OffsetMax = Lines.Transform.OffsetMax with { X = -Margin };
        order.Alignment = places.IsBeside ? Alignment.UpperLeft : Alignment.UpperCenter;
    }

    /// <summary>
    /// Stretches a part over the parent's width and hangs it at the given distance below the top.
    /// </summary>
    static void FromAbove(Transform part, float top, float height) =>
        (part.AnchorMin, part.AnchorMax, part.Pivot, part.SizeDelta, part.AnchoredPosition) = (
            new(0, 1),
            new(1, 1),
            new(0.5f, 1),
            new(0, height),
            new(0, -top)
        );

    /// <param name="edge">0 for the left one, 1 for the right one.</param>
    static SceneObject Side(int edge) =>
        new("Side")
        {
            Transform =
            {
                AnchorMin = new(edge, 0),
                AnchorMax = new(edge, 1),
                Pivot = new(edge, 0.5f),
                SizeDelta = new(SideWidth, 0),
            },
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Night, Theme.Night.WithAlpha(0), 180 * edge), TakesRays = false },
            },
        };

    /// <summary>In a window that shows more floor beside the page, the cover fades into it.</summary>
    sealed class FadingSides : Component
    {
        public required SceneObject[] Sides { get; init; }

        protected override void WhenEnabled()
        {
            // Measured when the component is enabled. The extra 1 keeps rounding from showing the
            // sides in a window exactly as broad as the page can be.
            foreach (var side in Sides)
                side.SetActive(Screen.Size.X > UprightCanvas.Broadest * Screen.Size.Y + 1);
        }
    }

    /// <summary>
    /// The clear image is there to give the button a round area to press; unlike the decorative
    /// images, it does not turn TakesRays off. The object made here is reached through the button's
    /// Object.
    /// </summary>
    static Button MakeEnlarge()
    {
        var button = new Button { Tints = Tints.None };
        _ = new SceneObject("EnlargeAvatar")
        {
            Components =
            {
                new RoundedImage { Color = SKColors.Transparent, Radius = Corners.Pill },
                button,
            },
        };
        return button;
    }
}
