using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Pictures;

namespace Quorzel.LocalServer.Features;

// Everybody has a drawn picture, which costs nothing. One of the player's own is free once.
sealed partial class Accounts
{
    const string PictureItem = "avatar";
    const int PictureCosts = 1000;

    /// <summary>In thousands of bytes.</summary>
    const int LargestPicture = 2048;

    void AddPictures(RouteTable requests)
    {
        requests.Add("POST", "main/switch_avatar", Choose);
        requests.Add("POST", "users/switch_avatar", Upload);
        requests.AddOpen("GET", "pictures/uploads/{}/{}", request =>
            long.TryParse(request.PathValues[0], out var id) && FileOf<OwnPicture>($"{id}").Content is { Length: > 0 } picture
                ? ApiAnswer.Picture(picture)
                : ApiAnswer.NotFound
        );
        requests.AddOpen("GET", "pictures/people/{}/picture", request => ApiAnswer.Picture(Drawings.Avatar(request.PathValues[0])));
    }

    string PictureOf(Account player, Uri server) =>
        player.Picture switch
        {
            "" => Resident.AvatarOf(server, player.Id),
            Proof.Facebook => "fb:" + player.Proofs.GetValueOrDefault(Proof.Facebook),
            var number => "custom:" + new Uri(server, $"pictures/uploads/{player.Id}/{number}.png").AbsoluteUri,
        };

    /// <summary>Goes over to the drawn picture, or to the one that a provider has.</summary>
    ApiAnswer Choose(ApiRequest request)
    {
        var (player, kind) = (request.Player!, (string?)request.Body["avatar"]);
        if (kind != "quorzel" && (kind != Proof.Facebook || !player.Proofs.ContainsKey(Proof.Facebook)))
            return ApiAnswer.Refused(422, request.Say("هذه الصورة غير متاحة.", "This picture is not available."));
        Change(player, () => player.Picture = kind == Proof.Facebook ? kind : "");
        return ApiAnswer.Ok(new JObject());
    }

    ApiAnswer Upload(ApiRequest request)
    {
        var player = request.Player!;
        if (ReadPicture((string?)request.Body["image"]) is not { } picture)
            return ApiAnswer.Refused(422, request.Say("هذه ليست صورة صالحة.", "This is not a picture that can be used."));
        if (!State.Belongings.Take(player, PriceOfPicture(player), "avatar_change"))
            return TooDear(request);
        var kept = FileOf<OwnPicture>($"{player.Id}");
        (kept.Content, kept.Number) = (picture, kept.Number + 1);
        Save(kept);
        Change(player, () => player.Picture = $"{kept.Number}");
        return ApiAnswer.Ok(new JObject());
    }

    /// <summary>The bytes of "data:image/…;base64,…", if they are a picture of a size that is allowed.</summary>
    internal static byte[]? ReadPicture(string? text)
    {
        if (text?.Split(";base64,") is not [['d', 'a', 't', 'a', ':', ..], var code])
            return null;
        var bytes = new byte[code.Length];
        if (!Convert.TryFromBase64String(code, bytes, out var length) || length / 1000 > LargestPicture)
            return null;
        return bytes[..length] is [0x89, (byte)'P', (byte)'N', (byte)'G', ..] or [0xFF, 0xD8, 0xFF, ..] ? bytes[..length] : null;
    }

    JObject PictureChange(Account player) =>
        new()
        {
            ["free_avatar_change"] = PriceOfPicture(player) == Bundle.Nothing,
            ["change_avatar_items_count"] = State.Belongings.Of(player, PictureItem).Count(),
            ["change_avatar_cost"] = PictureCosts,
        };

    Bundle PriceOfPicture(Account player) =>
        FileOf<OwnPicture>($"{player.Id}").Number == 0 ? Bundle.Nothing : PriceWith(player, PictureItem, PictureCosts);

    /// <summary>What a player has uploaded last. Its address has a number, since clients keep pictures.</summary>
    sealed class OwnPicture
    {
        public int Number { get; set; }

        public byte[] Content { get; set; } = [];
    }
}
