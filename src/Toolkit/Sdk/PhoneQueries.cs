/*
 * Puts questions to the phone's activity by method name. Each member hands over its own name
 * through nameof, so renaming one here also changes the method that is called on the phone.
 */
namespace Brimwold;

/// <summary>What other editions ask the phone on which the game runs; without one every answer is no.</summary>
public static class PhoneQueries
{
    extension(Engine2AndroidHelper phone)
    {
        public bool is_gp_avalible() => phone.Ask(nameof(is_gp_avalible));
        public bool is_obb_avalible() => phone.Ask(nameof(is_obb_avalible));
        public bool isPad() => phone.Ask(nameof(isPad));
        public bool isReportTest() => phone.Ask(nameof(isReportTest));
        public bool isDebugMode() => phone.Ask(nameof(isDebugMode));
        public bool isTestServer() => phone.Ask(nameof(isTestServer));
        public string get_external_storage_path() => phone.Activity?.Call(nameof(get_external_storage_path)) as string ?? "";
        public void restartApplication() => phone.Activity?.Call(nameof(restartApplication));

        // Only a returned true counts: null, another type or an exception all give false, and the
        // exception is logged.
        bool Ask(string method)
        {
            try { return phone.Activity?.Call(method) is true; }
            catch (Exception e)
            {
                Log.Exception(e);
                return false;
            }
        }
    }
}
