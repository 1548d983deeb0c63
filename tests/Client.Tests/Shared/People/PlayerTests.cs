/*
 * Checks what a player's picture and name show for a given user record. Each test starts a client
 * on the scripted picture web, puts the part under a new canvas with Place and hands it users
 * through SetUser. Frames have to pass before pictures arrive or a text is fitted, while colours
 * and icons are read at once. The tests then look at the requests, sprites, colours or text that
 * came of it.
 */
using Quorzel.Client.Tests.Pictures;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Client.Tests.Accounts;

public class PlayerTests
{
    readonly PictureWeb device = new();

    [Theory]
    [InlineData("custom:https://a.example:8080/1.png", "https://a.example:8080/1.png")]
    [InlineData("https://s3.example/1.png", "https://s3.example/1.png")]
    [InlineData("https://other.example/1.png", null)]
    [InlineData("q:hidden", null)]
    [InlineData("", null)]
    public void A_picture_comes_from_where_its_kind_says(string avatar, string? address)
    {
        using var host = device.Start();
        var picture = Place(new PlayerPicture(100)).Component;
        picture.SetUser(new MinUser { avatar = avatar });
        // The same user again: the list below still holds one address at most, so a repeated call
        // must not ask twice.
        picture.SetUser(new MinUser { avatar = avatar });
        host.Frames(5);
        // The custom: prefix is cut off and the rest is asked for as it stands, port included. The
        // s3 address is asked for whole; the other three avatars lead to no request.
        Assert.Equal(address is null ? [] : [address], device.Web.Asked.Select(request => request.Address.AbsoluteUri));
    }

    [Fact]
    public void Only_the_last_player_of_a_row_is_shown()
    {
        using var host = device.Start();
        var picture = Place(new PlayerPicture(100));
        picture.Component.SetUser(new MinUser { avatar = "custom:https://a.example/1.png" });
        picture.Component.SetUser(new MinUser { avatar = "q:default" });
        // No frame has passed between the two users, so the picture of the first may still be on
        // its way. The second gives it time to arrive, and it must not replace the default.
        host.Seconds(1);
        Assert.Equal(picture.Component.defaultAvatar, picture.Rim.Sprite);
    }

    [Theory]
    [InlineData("", 1, 0, "F7B900")]
    [InlineData("", 1, 2, "FFFFFF")]
    [InlineData("", 0, 3, "1D1D1D")]
    [InlineData("seat_black", 1, 1, "1D1D1D")]
    [InlineData("seat_name", 1, 3, "E65058")]
    public void A_name_shows_what_its_player_wears_or_has_paid(string worn, int zorva, int background, string color)
    {
        using var host = device.Start();
        var name = Place(new PlayerName(Theme.Body1)).Component;
        name.SetUser(
            new MinUser
            {
                login = "Nour",
                zorva_left = zorva,
                active_custom_items = worn == "" ? null : $$$"""{"1":{"version":1,"applies_on":"{{{worn}}}"}}""",
            },
            background
        );
        // What is worn goes before everything else: seat_black gives 1D1D1D although the player
        // has paid, and seat_name gives E65058. With nothing worn, a paid name is F7B900 on
        // background 0 and FFFFFF on background 2, and an unpaid one on background 3 is 1D1D1D.
        Assert.Equal(SKColor.Parse(color), name.login!.Color);
        // The two icons exclude each other: seat_name brings the crown and hides the other even
        // with zorva_left at 1, while seat_black leaves the other in place.
        Assert.Equal((worn == "seat_name", worn != "seat_name" && zorva > 0), (Shows("Crown"), Shows("Zorva")));

        bool Shows(string icon) => name.Object.Find(icon)!.IsActive;
    }

    [Fact]
    public void A_crown_follows_the_sign_of_a_tier_and_goes_when_it_is_taken_off()
    {
        using var host = device.Start();
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new(),
                    user_settings = new()
                    {
                        premium_subscriptions = true,
                        subscriptions = [new() { tier = "gold", name_icon_image = "https://a.example/gold.png" }],
                    },
                }
            )
        );
        var name = Place(new PlayerName(Theme.Body1)).Component;
        var crown = name.Object.Find("Crown")!;
        // A sprite of the test's own, set before the first user, lets the usual crown be told from
        // the sign of the tier.
        var usual = crown.Get<Image>()!.Sprite = new(new Texture(1, 1));
        name.SetUser(new MinUser { login = "Huda", subscription_tier = "gold" });
        host.Until(() => crown.IsActive && crown.Get<Image>()!.Sprite != usual, "the sign of the tier");

        name.SetUser(new MinUser { login = "Nour", active_custom_items = """{"1":{"version":1,"applies_on":"seat_name"}}""" });
        // No frame passes here: the usual sprite has to be back as soon as SetUser returns, or the
        // next player would wear the sign of the last.
        Assert.Equal((true, usual), (crown.IsActive, crown.Get<Image>()!.Sprite));
        name.SetUser(new MinUser { login = "Nour" });
        Assert.False(crown.IsActive);
    }

    [Fact]
    public void A_long_name_is_cut_before_the_score_beside_it_and_whole_again_with_more_room()
    {
        using var host = device.Start();
        var (name, score) = (new PlayerName(Theme.Title3) { GivesWay = true }, Theme.Title3.Label(Theme.Ivory, "12,345,678"));
        var row = Place(new Row("Player") { Transform = { Size = new(400, 100) }, Children = { name, new Words("Score", score) } });
        name.Component.SetUser(new MinUser { login = "Maximilian_the_Great" });
        host.Frames(3);
        Assert.EndsWith("…", name.Component.login!.Text);
        // All the shortening falls on the name; the score keeps its one line and its full text.
        Assert.Equal((1, false), (score.LineCount, score.IsTruncated));

        // Going from 400 to 900 shows that the text is fitted anew from the whole login and not
        // from what was left after the cut.
        row.Transform.Size = new(900, 100);
        host.Frames(3);
        Assert.Equal("Maximilian_the_Great", name.Component.login.Text);
    }

    static T Place<T>(T item)
        where T : KitObject
    {
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { item } });
        return item;
    }
}
