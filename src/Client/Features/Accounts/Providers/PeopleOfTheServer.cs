using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Auth.Providers;

/// <summary>On a desktop no real provider is asked: the player says himself which of the people he is whom a stand-in server knows.</summary>
sealed class PeopleOfTheServer(AccountAuth.Provider provider) : IAuthProvider
{
    public void Authenticate(Action<JObject> onSuccess, Action<string>? onFailure) =>
        AccountRequests.Ask(
            "get",
            "stand_in/people",
            new() { ["provider"] = provider.ToString().ToLowerInvariant() },
            response =>
            {
                var people = Json.Read<List<Person>>(AccountRequests.Read(response)["people"]) ?? [];
                if (people.Count == 0)
                    Fail(onFailure);
                else
                    PopupsScheduler
                        .Show<WhoAreYouPopup>(new("who_are_you") { TemplatePath = "Settings/WhoAreYouPopup" })
                        ?.Show(people, person => onSuccess(Prove(person)));
            },
            _ => Fail(onFailure)
        );

    static void Fail(Action<string>? onFailure)
    {
        ToastMessage.ShowText(I18n.T("account_access.nobody_known"));
        onFailure?.Invoke("Nobody is known there.");
    }

    /// <summary>In the form that each provider gives it.</summary>
    JObject Prove(Person person) =>
        provider switch
        {
            AccountAuth.Provider.Facebook => new() { ["token"] = person.token, ["force_connect"] = false },
            AccountAuth.Provider.Huawei => new()
            {
                ["player_id"] = person.token,
                ["display_name"] = person.login,
                ["ts"] = TimeAgo.ConvertToUnixTimestamp(Time.UtcNow).ToString(CultureInfo.InvariantCulture),
                ["player_level"] = 1,
                ["player_sSign"] = person.token,
            },
            _ => new() { ["id_token"] = person.token },
        };
}

/// <summary>One of those whom a provider knows.</summary>
sealed class Person : MinUser
{
    /// <summary>Works once.</summary>
    public string? token;
}
