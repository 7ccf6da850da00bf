#pragma once

// Makes every screen known under its name.
void registerForms();
