using Brimwold.Engine;
using Brimwold.Server;

namespace Brimwold.Desktop;

/// <summary>The servers that run inside the program.</summary>
static class Services
{
    public static void Open() => HttpHosts.Serve(new Uri(QuarnMailManager.GetMailUrl()).Host, new MailService());
}
