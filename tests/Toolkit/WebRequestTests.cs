/*
 * Checks the JSON names and value kinds of requests, the default of a cloud setting and the
 * counting of saves.
 */
using System.Text.Json;
using Quarn.Net.Requests;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class WebRequestTests : RecordTest
{
    [Fact]
    public void Requests_carry_the_names_and_numbers_that_the_services_expect()
    {
        (RequestFactory.UserId, RequestFactory.SocialId) = (42, "s");
        string reward = JsonSerializer.Serialize(RequestFactory.CreateMailRewardRequest("m7", 2), Json.Format);
        Assert.Contains("\"userId\":\"42\"", reward);
        Assert.Contains("\"mailId\":\"m7\"", reward);
        // The id goes as text; a numeric userId left at 0 must not be written beside it.
        Assert.DoesNotContain("\"userId\":0", reward);
        // Empty text gives the default, true; only an explicit false turns it off.
        Assert.Equal((true, false), (Quarn.Net.Responses.QuarnCloudConfigData.FromJson("").IfShowGDPR, Quarn.Net.Responses.QuarnCloudConfigData.FromJson("""{"IfShowGDPR":false}""").IfShowGDPR));
        // Every request made takes the next number, and a tuple is evaluated from left to right.
        Assert.Equal((0, 1), (RequestFactory.CreateUserRequest().saveCount, RequestFactory.CreateUserRequest().saveCount));
    }
}
