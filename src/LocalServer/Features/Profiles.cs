using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Profiles>]

namespace Quorzel.LocalServer.Features;

/// <summary>The page that everybody has: what stands there, and in which order.</summary>
sealed partial class Profiles : Feature
{
    const int LongestBio = 300;

    public override void AddRequests(RouteTable requests)
    {
        requests.Add("GET", "users/{}", request =>
            long.TryParse(request.PathValues[0], out var id) && State.Accounts.Find(id) is { } player
                ? ApiAnswer.Ok(new JObject { ["user"] = State.Features.Page(player, request.Server) })
                : ApiAnswer.Refused(404, request.Say("لم يعد هذا اللاعب هنا.", "This player is no longer here."))
        );
        requests.Add("PUT", "users/{}", request =>
            (request.Body["user"] as JObject)?["bio"]?.ToString() is { Length: <= LongestBio } bio
            && request.PathValues[0] == $"{request.Player!.Id}"
                ? Write(request.Player, sheet => sheet.Bio = bio)
                : ApiAnswer.Refused(422, request.Say("هذا النص طويل جدًا.", "This text is too long."))
        );
        requests.Add("PUT", "users/update_profile_settings", request =>
            Write(request.Player!, sheet => sheet.Take(request.Body["profile_settings"] as JObject ?? []))
        );
    }

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["use_new_profile_page"] = NewerScreens,
            ["edit_player_profile_enabled"] = true,
            ["social_gifting_hide_old_gifts_profile_buttons"] = NewerScreens,
        };

    public override JObject Page(Account player, Uri server)
    {
        var sheet = RecordOf<Sheet>(player);
        return new()
        {
            ["default_profile_cover"] = DescribeUsualCover(server),
            ["bio"] = sheet.Bio ?? Resident.All.FirstOrDefault(resident => resident.Id == player.Id)?.Bio,
            ["profile_settings"] = new JObject(
                sheet.Sections.Select(section => new JProperty(
                    section.Key,
                    new JObject { ["order"] = section.Value.Order, ["enabled"] = section.Value.IsShown }
                ))
            )
            {
                ["show_bio"] = sheet.ShowsBio,
                ["allow_enlarge_avatar"] = sheet.EnlargesPicture,
            },
        };
    }

    ApiAnswer Write(Account player, Action<Sheet> change)
    {
        Change(player, () => change(RecordOf<Sheet>(player)));
        return ApiAnswer.Ok(new JObject());
    }

    sealed class Sheet
    {
        public string? Bio { get; set; }

        public bool ShowsBio { get; set; } = true;

        public bool EnlargesPicture { get; set; } = true;

        public Dictionary<string, Section> Sections { get; set; } =
            new()
            {
                ["badges"] = new(0, true),
                ["gifts"] = new(1, true),
                ["collectables"] = new(2, true),
            };

        /// <summary>What is missing stays as it was.</summary>
        public void Take(JObject wanted)
        {
            ShowsBio = (bool?)wanted["show_bio"] ?? ShowsBio;
            EnlargesPicture = (bool?)wanted["allow_enlarge_avatar"] ?? EnlargesPicture;
            foreach (var (name, known) in Sections.ToList())
                if (wanted[name] is JObject section)
                    Sections[name] = new((int?)section["order"] ?? known.Order, (bool?)section["enabled"] ?? known.IsShown);
        }
    }

    sealed record Section(int Order, bool IsShown);
}
