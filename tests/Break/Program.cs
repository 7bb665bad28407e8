/*
 * Plays the second game if its folder is set, otherwise runs the tests.
 */
using Xunit.Runner.InProc.SystemConsole;

return Brimwold.Game.Tests.SecondGame.Play(args) ? 0 : await ConsoleRunner.Run(args);
