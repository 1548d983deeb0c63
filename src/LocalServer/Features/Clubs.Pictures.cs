using Quorzel.LocalServer.Http;

namespace Quorzel.LocalServer.Features;

// The pictures that clubs have given themselves.
sealed partial class Clubs
{
    void AddPictures(RouteTable requests)
    {
        Add(
            requests,
            "POST",
            "/group_goods/update_avatar_64base",
            (request, club) =>
            {
                if (Accounts.ReadPicture((string?)request.Body["_parts"]?["0"]?["data"]) is not { } content)
                    return ApiAnswer.Refused(422, request.Say("هذه ليست صورة صالحة.", "This is not a picture that can be used."));
                var picture = FileOf<ClubPicture>($"picture{club.Id}");
                (picture.Content, picture.Number) = (content, picture.Number + 1);
                Save(picture);
                club.Avatar = $"pictures/club_uploads/{club.Id}/{picture.Number}.jpg";
                TellMembers(club);
                return Done;
            },
            rank: "creator"
        );
        requests.AddOpen("GET", "pictures/club_uploads/{}/{}", request =>
            Find(request.PathValues[0]) is { } club && FileOf<ClubPicture>($"picture{club.Id}").Content is { Length: > 0 } content
                ? new(200, content, "image/jpeg")
                : ApiAnswer.NotFound
        );
    }

    sealed class ClubPicture
    {
        public byte[] Content { get; set; } = [];

        /// <summary>A new picture has a new address.</summary>
        public int Number { get; set; }
    }
}
